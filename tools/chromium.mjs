// Finds a Chromium, or installs one on a fresh machine.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { chromium as playwright } from 'playwright-core';
import { install, onPath } from './packages.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const findChromium = () =>
  process.env.CHROMIUM ?? NAMES.map(onPath).find(Boolean) ?? [playwright.executablePath()].find(existsSync);

/** Fetches Playwright's own, for which nobody has to be root. */
function download() {
  const args = ['node_modules/playwright-core/cli.js', 'install', '--no-shell', 'chromium'];
  spawnSync(process.execPath, args, { stdio: 'inherit' });
}

/** The path of a Chromium: the setting CHROMIUM, one on the PATH, the system's package, or Playwright's download. */
export function chromium() {
  if (!findChromium()) install('chromium');
  if (!findChromium()) download();
  const found = findChromium();
  if (found) return found;
  throw new Error('No Chromium was found: install it, or name its program in the setting CHROMIUM.');
}
