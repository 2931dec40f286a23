// npm run shot -- PREFAB [--size 1280x720] [--wait SECONDS] [--en] [--out FILE]
// Opens a prefab with its sample data in a browser and saves a picture of it.
import { mkdirSync } from 'node:fs';
import { basename, dirname, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { withBuild } from './built.mjs';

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

const [width, height] = values.size.split('x').map(Number);
await withBuild(async ({ browser, address }) => {
  const tab = await browser.newPage({ viewport: { width, height } });
  tab.on('console', (message) => {
    if (message.type() === 'error') console.error(message.text());
  });
  await tab.goto(`${address('preview.html')}${values.en ? '&lang=en' : ''}`);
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
});
process.exit();
