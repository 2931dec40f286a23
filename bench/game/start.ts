/*
 * Opens the game in a new page, waits for the login screen and adds up the browser's own timing
 * entries. Both measures run the same function, so each loads the page anew.
 */
import { type Built, PATIENCE } from './built';

/** What the page has asked for until the login screen shows. */
async function loads(built: Built): Promise<{ requests: number; megabytes: number }> {
  const page = await built.browser.newPage({ viewport: { width: 1280, height: 720 } });
  page.setDefaultTimeout(PATIENCE);
  await page.goto(built.address(''), { timeout: PATIENCE });
  await page.waitForFunction(() => globalThis.game?.engine.scene.findDescendant('loginPrefab')?.activeInHierarchy);
  // Sizes are of the bodies as transferred, still compressed and without headers. The document
  // itself counts too, through its navigation entry.
  const sizes = await page.evaluate(() =>
    (performance.getEntries() as PerformanceResourceTiming[])
      .filter(({ entryType }) => entryType === 'navigation' || entryType === 'resource')
      .map(({ encodedBodySize }) => encodedBodySize),
  );
  await page.close();
  return { requests: sizes.length, megabytes: sizes.reduce((sum, size) => sum + size, 0) / 2 ** 20 };
}

export default [
  { name: 'requests before the login', goal: 25, run: async (built: Built) => (await loads(built)).requests },
  { name: 'megabytes before the login', goal: 6, run: async (built: Built) => (await loads(built)).megabytes },
];
