/*
 * Measures how many seconds pass in a real browser between the login tap and the tutorial dialogue
 * on a slow connection. The page loads at full speed and rests on the login screen first; only
 * then is the line throttled, the clock started and the login made from inside the page.
 */
import type { loginPrefab } from '@/app/login/loginPrefab';
import { type Built, PATIENCE } from './built';

const KILOBITS = 400;
const LATENCY_MS = 400;
/** So long players read the notices. */
const READING_MS = 10_000;

/** What is fetched ahead must not hold up what the player waits for. */
async function untilTutorial({ browser, address }: Built): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 844, height: 390 } });
  page.setDefaultTimeout(PATIENCE);
  await page.goto(address('').replace('uid=demo', 'uid=newcomer'), { timeout: PATIENCE });
  await page.waitForFunction(() => globalThis.game?.engine.scene.findDescendant('_btnLogin')?.activeInHierarchy);
  await page.waitForTimeout(READING_MS);
  const tools = await page.context().newCDPSession(page);
  // The browser takes bytes per second, so 400 kbit/s becomes 400 * 1000 / 8 = 50,000.
  const throughput = (KILOBITS * 1000) / 8;
  await tools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: LATENCY_MS,
    downloadThroughput: throughput,
    uploadThroughput: throughput,
  });
  // Started once the throttling has been acknowledged, so that setting it up isn't counted.
  const start = Date.now();
  await page.evaluate(() => {
    const login = game.engine.scene.findDescendant('loginPrefab')!.getComponent<loginPrefab>('loginPrefab')!;
    login.$ui._toggleAgree.$Toggle.isChecked = true;
    login._onBtnLoginTouchEnd();
  });
  await page.waitForFunction(() => game.engine.scene.findDescendant('_nodeDialogue2')?.activeInHierarchy);
  const seconds = (Date.now() - start) / 1000;
  await page.close();
  return seconds;
}

export default [{ name: `seconds from the login to the tutorial at ${KILOBITS} kbit/s`, goal: 10, run: untilTutorial }];
