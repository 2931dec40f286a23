/*
 * Leaves pages of the game modes open across a daily reset and compares their texts with those of
 * the same page opened anew. The pages are collected first: a full screen with tabs gives one for
 * each tab, one without tabs a single one. Each case then has a player and a start date of its
 * own.
 */
import { refreshDay, weekday } from '@demo/refreshDay';
import { difference } from 'es-toolkit';
import { expect, test, vi } from 'vitest';
import { DAY, HOUR, TimeTool } from '@/core/TimeTool';
import type { Node } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import {
  close,
  comeIn,
  enterGame,
  MORNING,
  open,
  run,
  type Spot,
  screens,
  spotsOf,
  tabBeside,
  textsOn,
  touch,
} from './play';

const MODES = /\/(pve|pvp|knight|guildPrefab\/guild\w*War)/i;
const EXCEPTIONS: Record<string, string> = {
  knightExpWait: 'Others talk there.',
  pvpColstar: 'Others fight there.',
  pveAbyssInvitePrefab: 'Others look for company.',
  pveMine: 'The floor that is looked at stays.',
  pveSpaceWarp: 'It turns to the forts that are open on that day.',
};
/** Counts down by itself, or flies by. */
const PASSING = /\d(:|秒|分|时|天)|^<outline/;
/** Each season ends on one of these days of a player, the week on the first. */
const NIGHTS = [3, 6, 10, 17];
/**
 * One to seven days after MORNING, never the same day: weekday 1 gives 7 - 3 = 4 days, weekday 5
 * gives 7 - 0 = 7.
 */
const FRIDAY = MORNING.getTime() + (7 - ((weekday(refreshDay(MORNING.getTime())) + 2) % 7)) * DAY;
/**
 * Whole weeks, so each player starts on the same weekday, and longer than the last of the nights,
 * so the cases don't overlap.
 */
const [MINUTE, MONTH] = [60_000, 28 * DAY];

await enterGame();

/** A screen of a mode, with what is touched first. */
interface Page {
  path: string;
  tab?: Spot;
}
const pages: [name: string, page: Page][] = [];
for (const path of screens().filter((path) => MODES.test(path) && !(path.split('/').at(-1)! in EXCEPTIONS))) {
  const screen = await open(path);
  if (screen?.isValid && screen.getComponentsInChildren(FullScreen).length > 0) {
    const spots = spotsOf(screen);
    const tabs = spots.filter((spot) => tabBeside(spot, spots));
    if (tabs.length === 0) pages.push([path, { path }]);
    for (const tab of tabs) pages.push([`${path} ${tab.name}`, { path, tab }]);
  }
  await close();
}

async function openPage({ path, tab }: Page): Promise<Node | null> {
  const screen = await open(path);
  if (tab) await touch(screen, tab);
  await run(3, 6);
  return screen;
}

/** Nothing on a screen that has closed. */
async function leave(screen: Node | null): Promise<string[] | null> {
  await close(screen);
  const texts = screen?.isValid ? textsOn(screen).filter((text) => !PASSING.test(text)) : null;
  await close();
  return texts;
}

let players = 0;

test.each(pages)('%s, left open, shows the season that has begun', async (_, page) => {
  const first = FRIDAY + MONTH * players;
  const uid = `player${players++}`;
  vi.setSystemTime(first);
  await comeIn(uid);
  for (const night of NIGHTS) {
    vi.setSystemTime(first + night * DAY - HOUR - 2 * MINUTE);
    await comeIn(uid);
    // Taken before the wait, which needs a goal that stays put when the day turns.
    const reset = TimeTool.getNextDayServerRefreshTime();
    const stayed = await openPage(page);
    // Others act every minute: not just then.
    while (Date.now() < reset + 1.5 * MINUTE) await run(5);
    // The old page has to be read and closed before the same one opens anew.
    const left = await leave(stayed);
    const anew = (await leave(await openPage(page))) ?? [];
    // A page that has closed meanwhile isn't compared. The night stands on both sides only to be
    // named when the texts differ.
    if (left) expect([night, difference(left, anew), difference(anew, left)]).toEqual([night, [], []]);
  }
});
