// npm run e2e -- [e2e/login.test.ts …]: builds into a folder of its own and plays the client in a browser.
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { build } from './build.mjs';
import { chromium } from './chromium.mjs';
import { findWebkit } from './webkit.mjs';

mkdirSync('.cache', { recursive: true });
const DIST = mkdtempSync('.cache/e2e-');
try {
  await build({ test: true, into: DIST });
  const args = ['node_modules/vitest/vitest.mjs', 'run', '--project', 'browser', ...process.argv.slice(2)];
  const env = { ...process.env, DIST, CHROMIUM: chromium(), WEBKIT: findWebkit() };
  process.exitCode = spawnSync(process.execPath, args, { stdio: 'inherit', env }).status ?? 1;
} finally {
  rmSync(DIST, { recursive: true, force: true });
}
