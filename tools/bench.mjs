// npm run bench: how long our code takes for each unit of time that the bare thing takes, and what the built game needs.
// Words choose by name.
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { launch } from './browser.mjs';
import { withBuild } from './built.mjs';

const words = process.argv.slice(2).map((word) => word.toLowerCase());
const { build, createServer, preview } = await import('vite');
const server = await createServer({
  logLevel: 'error',
  server: {
    host: '127.0.0.1',
    port: 0,
    hmr: false,
    watch: null,
  },
});
/** Only isolated pages get a fine clock. */
const ISOLATED = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

function report({ name, goal, ratio }) {
  if (ratio > goal) process.exitCode = 1;
  const mark = ratio <= goal ? '  ' : '! ';
  console.log(`${mark}${String(+ratio.toFixed(3)).padStart(8)}  goal ${String(goal).padEnd(6)} ${name}`);
}

const isWanted = (name) => words.length === 0 || words.some((word) => name.toLowerCase().includes(word));

/** Each file in a process of its own: how fast code runs depends on what else has called it before. */
function runHere() {
  for (const file of readdirSync('bench').filter((name) => name.endsWith('.bench.ts'))) {
    const env = { ...process.env, BENCH_FILE: file };
    const { status } = spawnSync(process.execPath, [import.meta.filename, ...words], { stdio: 'inherit', env });
    if (status !== 0) process.exitCode = 1;
  }
}

async function runFile(file) {
  const { default: suite } = await server.ssrLoadModule(`/bench/${file}`);
  for (const { name, goal, run } of suite) if (isWanted(name)) report({ name, goal, ratio: await run(server) });
  // Screens that were opened would go on to load, without the server.
  process.exit();
}

async function runInGame() {
  const suites = [];
  for (const file of readdirSync('bench/game')) {
    suites.push(...((await server.ssrLoadModule(`/bench/game/${file}`)).default ?? []));
  }
  const wanted = suites.filter(({ name }) => isWanted(name));
  if (wanted.length === 0) return;
  await withBuild(async (built) => {
    for (const { name, goal, run } of wanted) report({ name, goal, ratio: await run(built) });
  });
}

/** In a bundle, as players have it: modules that are served one by one run slower. */
async function runInPage() {
  mkdirSync('.cache', { recursive: true });
  const outDir = mkdtempSync('.cache/bench-');
  await build({
    logLevel: 'error',
    build: { outDir, rolldownOptions: { input: 'bench/browser/index.html', output: { keepNames: true } } },
  });
  const pages = await preview({ build: { outDir }, preview: { host: '127.0.0.1', port: 0, headers: ISOLATED } });
  const browser = await launch();
  try {
    const page = await browser.newPage({ viewport: { width: 640, height: 360 } });
    await new Promise((resolve, reject) => {
      page.on('pageerror', reject);
      page.exposeFunction('isWanted', isWanted);
      page.exposeFunction('report', (result) => (result ? report(result) : resolve()));
      const { port } = pages.httpServer.address();
      page.goto(`http://127.0.0.1:${port}/bench/browser/index.html`).catch(reject);
    });
  } finally {
    await browser.close();
    await pages.close();
    rmSync(outDir, { recursive: true, force: true });
  }
}

try {
  await server.listen();
  const { BENCH_FILE } = process.env;
  if (BENCH_FILE) await runFile(BENCH_FILE);
  runHere();
  await runInPage();
  await runInGame();
} finally {
  await server.close();
}
