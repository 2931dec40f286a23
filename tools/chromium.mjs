// Finds a Chromium, or installs one on a fresh machine.
import { install, onPath } from './packages.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const findChromium = () => process.env.CHROMIUM ?? NAMES.map(onPath).find(Boolean);

/** The path of a Chromium: the setting CHROMIUM, one on the PATH, or the system's package. */
export function chromium() {
  const found = findChromium();
  if (found) return found;
  install('chromium');
  const installed = findChromium();
  if (installed) return installed;
  throw new Error('No Chromium was found: install it, or name its program in the setting CHROMIUM.');
}
