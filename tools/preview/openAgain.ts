import { Invoke } from '@/core/services';
import { getWaitParent } from '@/core/waits';
import { assets, type Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import {
  BACKGROUND,
  close,
  comeIn,
  demo,
  find,
  reopen,
  run,
  type Spot,
  spotsOf,
  tabBeside,
  touch,
  tryAll,
} from './play';

/** What comes with the first scripts, and what only adorns a screen. */
const NOT_OPENED =
  /^(scenes|\$bundleHero3d)\/|\/(battle3dLoad|TooltipText|Confirm|Wait|getItems|plotTipsPrefab|ReminderBadge|CombatChange|clickTips|embattleEnemyFormation)$/;

/** What has been asked for since the last touch. */
const asked = new Set<string>();
let isCut = false;
/** The player's record before a touch has asked the server for something. */
let before: string | undefined;

const record = (): string => JSON.stringify(demo.player('demo').data);
connectorHelper.onRequest((route) => {
  if (isCut && !BACKGROUND.has(route)) before ??= record();
});

const { Loader } = Invoke;
const { load } = assets;
const loadPrefab = Loader.loadPrefab.bind(Loader);
Loader.loadPrefab = (path, ...how) => {
  const isOpened = !NOT_OPENED.test(path);
  if (isOpened) asked.add(path);
  if (isOpened && isCut) assets.load = () => Promise.reject(new TypeError(`"${path}" is out of reach.`));
  loadPrefab(path, ...how);
  assets.load = load;
};

/**
 * Touches everything on a screen while nothing that it opens can be fetched. Once the line is back, the same touch has to
 * open it: on the screen as it is, or on a new one if that has closed. What doesn't is named, with what is missing.
 */
export async function deadOpenings(path: string): Promise<Record<string, string>> {
  const dead: Record<string, string> = {};
  await tryAll(path, async (screen, spot) => {
    // An earlier touch may have brought something only now.
    const fault = (await openTwice(path, screen, spot)) && (await openTwice(path, await reopen(path), spot));
    if (fault) dead[spot.name] = fault;
  });
  if (!Invoke.Net.isLogin()) await comeIn();
  return dead;
}

async function openTwice(path: string, screen: Node | null, spot: Spot): Promise<string> {
  before = undefined;
  isCut = true;
  const lost = await openedBy(screen, spot);
  isCut = false;
  if (lost.size === 0) return '';
  await run(3, 6);
  if (getWaitParent()!.active) return 'The game takes no touches.';
  // What the server has done for it can't be done twice.
  if (before !== undefined && before !== record()) return '';
  await close(screen);
  const again = find(screen, spot) ? screen : await reopen(path);
  const neighbour = tabBeside(spot, spotsOf(again));
  if (neighbour) await touch(again, neighbour);
  const found = await openedBy(again, spot);
  const missing = [...lost].filter((opened) => !found.has(opened));
  return missing.length > 0 ? `It doesn't open any more: ${missing.join()}` : '';
}

async function openedBy(screen: Node | null, spot: Spot): Promise<Set<string>> {
  asked.clear();
  await touch(screen, spot);
  return new Set(asked);
}
