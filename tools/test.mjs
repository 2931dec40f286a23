// npm test: types, lint, unit tests, production build, then the client in a real browser.
import { spawn } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { chromium } from './chromium.mjs';
import { webkit } from './webkit.mjs';

/** Apart from dist/, which may be on its way to players. */
const DIST = '.cache/test';

/** Runs one check and keeps its output to show if it fails. */
function run(name, command, args = [], env = {}) {
  const began = performance.now();
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(process.execPath, [command, ...args], { env: { ...process.env, ...env } });
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('close', (code) => {
      const seconds = ((performance.now() - began) / 1000).toFixed(1);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      if (code !== 0) console.log(output);
      resolve({ passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1 });
    });
  });
}

/** Runs the tests of one kind; each test counts. */
async function tests(project, env) {
  const report = `${DIST}/${project}.json`;
  rmSync(report, { force: true });
  const args = ['run', '--project', project, '--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
  const whole = await run(`${project} tests`, 'node_modules/vitest/vitest.mjs', args, env);
  if (!existsSync(report)) return whole;
  const { numPassedTests: passed, numFailedTests: failed } = JSON.parse(readFileSync(report, 'utf8'));
  return { passed, failed: Math.max(failed, whole.failed) };
}

const results = await Promise.all([
  run('types', 'node_modules/typescript/bin/tsc'),
  run('lint', 'node_modules/@biomejs/biome/bin/biome', ['check', '--error-on-warnings', '.']),
  tests('unit', { BUNDLES: `${DIST}/unit` }),
  run('build', 'tools/build.mjs', ['--test', '--into', DIST]),
]);
const built = results.at(-1).failed === 0;
if (built) results.push(await tests('browser', { DIST, CHROMIUM: chromium(), WEBKIT: webkit() }));

const sum = (key) => results.reduce((total, result) => total + result[key], 0);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exitCode = sum('failed') === 0 ? 0 : 1;
