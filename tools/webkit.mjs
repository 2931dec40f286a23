// Finds WebKit, which all iPhones have, or installs it on a fresh machine.
import { install, onPath } from './packages.mjs';

/** It needs a screen, if only one that nobody sees. */
export const findWebkit = () => (onPath('Xvfb') ? onPath('WebKitWebDriver') : undefined);

/** The path of its driver: one on the PATH, or the system's package. Not every system has one. */
export function webkit() {
  const found = findWebkit();
  if (found) return found;
  install('webkit2gtk-driver', 'xvfb');
  const installed = findWebkit();
  if (!installed) console.log('No WebKit was found: the test that plays in it is left out.');
  return installed;
}
