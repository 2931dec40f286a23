// The client as it is built, with its stand-in server and a browser, for as long as some work takes.
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { launch } from './browser.mjs';
import { build } from './build.mjs';

/** The work gets the browser and `address`, which leads the sample player to a page. */
export async function withBuild(work) {
  // A folder of its own, so that several can run at the same time.
  mkdirSync('.cache', { recursive: true });
  const folder = mkdtempSync('.cache/built-');
  let browser;
  let demo;
  try {
    await build({ test: true, into: folder });
    const { startDemo } = await import(pathToFileURL(resolve(folder, 'demo/server.js')).href);
    demo = await startDemo({ port: 0, page: join(folder, 'page') });
    browser = await launch();
    const settings = `uid=demo&host=127.0.0.1&port=${demo.port}&localClientCfg=1`;
    await work({ browser, address: (page) => `${demo.address}/${page}?${settings}` });
  } finally {
    await browser?.close();
    await demo?.stop();
    rmSync(folder, { recursive: true, force: true });
  }
}
