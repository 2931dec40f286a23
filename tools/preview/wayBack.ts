import { difference, intersection, isEqual, uniq } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { ReminderBadge } from '@/player/ReminderBadge';
import { BACKGROUND, close, comeIn, demo, enterCity, open, opened, run, type Spot, spotsOf, touch } from './play';

export const PLENTY = 90_000;
/** By then everything has come in. */
const SETTLED = 3;
/** Counts down by itself. */
const CLOCK = /\d+:\d+|\d+ ?([dhms]\b|[天时分秒])/;

const player = demo.player('demo');
const items = Object.values(structuredClone(player.data.bagData.propMap));

/** What a touch asks for isn't done: the next one has to find the screen as it was. */
let refuses = false;
connectorHelper.onRequest((route) => {
  if (refuses && !BACKGROUND.has(route)) demo.disturb(route, { code: 500, times: 1 });
});

/**
 * Opens a screen as a player who has nothing, touches everything there, and each time gets all items elsewhere and comes
 * back. Names what the screen then still says, or does otherwise than one that is opened anew.
 */
export async function staleOn(path: string): Promise<Record<string, unknown>> {
  const stale: Record<string, unknown> = {};
  await own(0);
  const poor = await open(path);
  const before = wordsOn(poor);
  await own(PLENTY);
  await run(SETTLED, 4);
  const after = wordsOn(poor);
  await close();
  const rich = await open(path);
  await run(SETTLED, 4);
  const anew = wordsOn(rich);
  const spots = spotsOf(rich);
  await close();
  const old = difference(intersection(before, after), anew);
  if (old.length > 0) stale.says = old;
  // Screens that show nothing of the bag have nothing to remember of it.
  if (!isEqual(before, anew)) {
    const back = await pressAll(path, spots, 0);
    const fresh = await pressAll(path, spots, PLENTY);
    for (const [i, { name }] of spots.entries()) {
      const [, does] = back[i];
      if (!fresh[i].some((one) => isEqual(one, does))) stale[name] = { does, shouldDo: fresh[i][0] };
    }
  }
  await enterCity();
  if (!Invoke.Net.isLogin()) await comeIn();
  return stale;
}

/** Touches each spot with so many of all items, and then with plenty; gives what both touches have asked and opened. */
async function pressAll(path: string, spots: readonly Spot[], first: number): Promise<[string[], string[]][]> {
  await own(first);
  let screen = await open(path);
  const results: [string[], string[]][] = [];
  for (const spot of spots) {
    if (first < PLENTY) await own(first);
    if (!screen?.isValid) screen = await open(path);
    const result = await press(screen, spot);
    if (first < PLENTY) await own(PLENTY);
    results.push([result, await press(screen, spot)]);
  }
  await close();
  return results;
}

async function press(screen: Node | null, spot: Spot): Promise<string[]> {
  refuses = true;
  const routes = await touch(screen, spot);
  refuses = false;
  const shown = opened().filter((node) => node !== screen);
  await close(screen);
  return [...uniq(routes), ...shown.map(({ name }) => name)];
}

/** Gives the player so many of all items. */
export async function own(num: number): Promise<void> {
  player.changeBag({ propMap: Object.fromEntries(items.map((item) => [item.idAlias, { ...item, num }])) });
  await run(0.5, 2);
}

/** All texts with their colours, but for the red dots, which follow in their own time. */
function wordsOn(node: Node | null): string[] {
  if (!node?.isValid || node.fade?.opacity === 0 || node.getComponent(ReminderBadge)) return [];
  const { string = '', color } = (node.look ?? {}) as { string?: string; color?: { r: number; g: number; b: number } };
  const own = string && !CLOCK.test(string) ? [`${string} #${color?.r},${color?.g},${color?.b}`] : [];
  return [...own, ...node.children.flatMap((child) => (child.activeInHierarchy ? wordsOn(child) : []))];
}
