// Brings a fresh machine to where the commands work: npm's packages and a Chromium.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const read = (file) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** The packages of a lock file with their versions, however npm lays it out. */
function versions(lock) {
  const packages = lock ? JSON.parse(lock).packages : {};
  return JSON.stringify(
    Object.entries(packages)
      .filter(([path, entry]) => path && !entry.optional && !entry.peer)
      .map(([path, { version }]) => [path, version]),
  );
}

export function installPackages() {
  if (versions(read('package-lock.json')) === versions(read('node_modules/.package-lock.json'))) return;
  console.log('Installing packages …');
  execFileSync('npm', ['ci', '--no-audit', '--no-fund'], { stdio: 'inherit', shell: process.platform === 'win32' });
}

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const findChromium = () => process.env.CHROMIUM ?? NAMES.map(onPath).find(Boolean);

/** The path of a Chromium: the setting CHROMIUM, one on the PATH, or the system's package. */
export function chromium() {
  const found = findChromium();
  if (found) return found;
  if (onPath('apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit', env });
    spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], { stdio: 'inherit', env });
  }
  const installed = findChromium();
  if (installed) return installed;
  throw new Error('No Chromium was found: install it, or name its program in the setting CHROMIUM.');
}
