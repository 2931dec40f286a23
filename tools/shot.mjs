// npm run shot -- PREFAB [--size 1280x720] [--wait SECONDS] [--en] [--out FILE]
// Opens a prefab with its sample data in a browser and saves a picture of it.
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { launch } from './browser.mjs';
import { build } from './build.mjs';

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '1280x720' },
    wait: { type: 'string', default: '0.6' },
    en: { type: 'boolean', default: false },
    out: { type: 'string' },
  },
});
if (positionals.length === 0) {
  console.error('usage: npm run shot -- PREFAB …, such as public/prefabs/Confirm');
  process.exit(2);
}

// A folder of its own, so that several pictures can be made at the same time.
mkdirSync('.cache', { recursive: true });
const work = mkdtempSync('.cache/shot-');
const [width, height] = values.size.split('x').map(Number);
let browser;
let demo;
try {
  await build({ test: true, into: work });
  const { startDemo } = await import(pathToFileURL(resolve(work, 'demo/server.js')).href);
  demo = await startDemo({ port: 0, page: join(work, 'page') });
  browser = await launch();
  const tab = await browser.newPage({ viewport: { width, height } });
  tab.on('console', (message) => {
    if (message.type() === 'error') console.error(message.text());
  });
  const language = values.en ? '&lang=en' : '';
  await tab.goto(`${demo.address}/preview.html?uid=demo&host=127.0.0.1&port=${demo.port}&localClientCfg=1${language}`);
  await tab.waitForSelector('body[data-ready]', { timeout: 30_000 });
  for (const path of positionals) {
    const faults = await tab.evaluate((wanted) => window.preview.show(wanted), path);
    await tab.waitForTimeout(Number(values.wait) * 1000);
    const file = resolve(values.out ?? `shots/${basename(path)}.png`);
    mkdirSync(dirname(file), { recursive: true });
    await tab.screenshot({ path: file });
    console.log(`${file}${faults.length ? `  ${faults.length} faults` : ''}`);
    await tab.evaluate(() => window.preview.close());
  }
} finally {
  await browser?.close();
  await demo?.stop();
  rmSync(work, { recursive: true, force: true });
}
process.exit();
