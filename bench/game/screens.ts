import type { Page } from 'playwright-core';
import { type Built, openPreview } from './built';

const screen = (name: string): string => `mainScene/prefabs/${name}/${name}`;
const BAG = screen('bagPrefab');
const MAIN = ['shopPrefab', 'heroPrefab', 'varkonPrefab', 'buildPrefab', 'guildPrefab', 'mailPrefab', 'taskPrefab']
  .concat('chatPrefab', 'friendPrefab', 'pvePrefab', 'pvpPrefab', 'rankPrefab', 'settingPrefab')
  .map(screen)
  .concat(BAG);
const ROUNDS = 10;

/** Frames in which something is drawn while the bag stands open over the city. */
async function drawnWhileStill(built: Built): Promise<number> {
  const page = await openPreview(built);
  await page.evaluate((bag) => game.Invoke.Loader.loadPrefab(bag, 'TopFullScreen'), BAG);
  // On a busy machine pictures come late.
  await page.waitForTimeout(30_000);
  const drawn = await page.evaluate(() => {
    let frames = 0;
    for (let frame = 0; frame < 300; frame++) {
      const calls = graphics.record(() => game.engine.step(1 / 60));
      if (calls.some(([name]) => name.startsWith('draw'))) frames++;
    }
    return frames;
  });
  await page.close();
  return drawn;
}

interface Held {
  nodes: number;
  listeners: number;
  timers: number;
  textures: number;
  shaders: number;
}

/** What is in memory after all that nobody needs was thrown away. */
async function heldBy(page: Page): Promise<Held> {
  // Unused assets wait a while for their next user.
  await page.evaluate(() => {
    for (let second = 0; second < 60; second++) game.engine.step(1);
  });
  const tools = await page.context().newCDPSession(page);
  const countAll = async (prototype: string, count: string): Promise<number> => {
    const { result } = await tools.send('Runtime.evaluate', { expression: prototype });
    const { objects } = await tools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
    const counted = await tools.send('Runtime.callFunctionOn', {
      objectId: objects.objectId!,
      functionDeclaration: `function () { return this.reduce((sum, one) => sum + ${count}, 0); }`,
      returnByValue: true,
    });
    return counted.result.value;
  };
  const lists = '[...(one.lists?.values() ?? [])].reduce((count, list) => count + list.length, 0)';
  const nodes = await countAll('Object.getPrototypeOf(game.engine.scene)', '1');
  const own = await countAll('Object.getPrototypeOf(game.engine.events)', lists);
  await tools.send('Performance.enable');
  const { metrics } = await tools.send('Performance.getMetrics');
  const ofPage = metrics.find(({ name }) => name === 'JSEventListeners')!.value;
  await tools.detach();
  const rest = await page.evaluate(() => ({
    textures: graphics.textures.size,
    shaders: graphics.programs.size,
  }));
  return { nodes, listeners: own + ofPage, timers: await fewestTimers(page), ...rest };
}

/** Some come and go by themselves, as while the red dots are counted again. */
async function fewestTimers(page: Page): Promise<number> {
  let fewest = Number.POSITIVE_INFINITY;
  for (let look = 0; look < 40; look++) {
    fewest = Math.min(fewest, await page.evaluate(() => preview.timers.count));
    await page.waitForTimeout(500);
  }
  return fewest;
}

/** What ten rounds through the main screens leave behind, with a window that changes. */
async function goThrough(built: Built): Promise<Held> {
  const page = await openPreview(built);
  const round = (): Promise<unknown> => page.evaluate((paths) => preview.sweep(paths), MAIN);
  const resize = async (): Promise<void> => {
    await page.setViewportSize({ width: 900, height: 600 });
    await page.waitForTimeout(500);
    await page.setViewportSize({ width: 1280, height: 720 });
    await page.waitForTimeout(500);
  };
  // What is made once and kept for good is there after the first time.
  await round();
  await resize();
  const before = await heldBy(page);
  for (let left = ROUNDS; left > 0; left--) await round();
  await resize();
  const after = await heldBy(page);
  await page.close();
  const kinds = Object.keys(before) as (keyof Held)[];
  return Object.fromEntries(kinds.map((kind) => [kind, after[kind] - before[kind]])) as unknown as Held;
}

let left: Promise<Held> | null = null;
const leftOver = (kind: keyof Held) => ({
  name: `${kind} left over after opening and closing the main screens ten times and resizing twice`,
  goal: 0,
  async run(built: Built) {
    left ??= goThrough(built);
    return (await left)[kind];
  },
});

export default [
  { name: 'frames drawn in 300 of a still bag', goal: 0, run: drawnWhileStill },
  ...(['nodes', 'listeners', 'timers', 'textures', 'shaders'] as const).map(leftOver),
];
