import { expect, test, vi } from 'vitest';
import type { Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { clearPlayer } from '@/net/loginData';
import { CLOCK } from './lostAnswers';
import { BACKGROUND, comeIn, enterGame, goDeaf, hearAgain, open, screens, textsOn } from './play';
import { compareStayed } from './stayed';

const OPENER = 'Whoever opens it has asked before.';
const PARENT = 'The page around it asks, and draws it anew.';

const EXCEPTIONS: Record<string, string> = {
  bossRankPrefab: OPENER,
  combatRankBigItemPrefab: PARENT,
  combatRankSmallItemPrefab: PARENT,
  commanderAttributePrefab: OPENER,
  commanderItemPrefab: PARENT,
  commanderPrefab: PARENT,
  commanderResetPrefab: OPENER,
  guildWarTeamPrefab: 'Only the preview makes the player a commander, which a login takes back.',
  heroIntroduction: 'What players say flies by.',
  knowledgeItemPrefab: PARENT,
  pveMFResulttPrefab: 'Each result reckons on from the last one.',
  pveMemoryCorridorChapter: OPENER,
  pveMineGetRes: 'What it has brought grows by the clock.',
  pvpDuelArea: OPENER,
  pvpDuelHall: PARENT,
  pvpDuelInteract: PARENT,
  pvpDuelInteractBet: OPENER,
  pvpDuelInteractEncourageTip: OPENER,
  pvpDuelInteractWait: PARENT,
  pvpDuelSchedule: PARENT,
  pvpQualifying: 'Its list is there, but stays at its beginning.',
  rankSinglePrefab: OPENER,
  shopBuyPrefab: OPENER,
  warOrderTabPrefab: PARENT,
  warOrderTaskColonizePrefab: OPENER,
  warOrderTaskListPrefab: OPENER,
  warOrderUnLockPrefab: OPENER,
};

/** The way back takes a while, so that some pages share it. */
const AT_ONCE = 16;
const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

await enterGame();

/** Of pages that ask the same, only the first question goes out. */
const asking = vi.spyOn(connectorHelper, 'request');
const hasAsked = (): boolean => asking.mock.calls.some(([route]) => !BACKGROUND.has(route));

const textsOf = (page: Node | null): string[] =>
  page?.isValid ? textsOn(page).filter((text) => !CLOCK.test(text)) : [];

/** Opens pages one above the other on a dead line, and gives what they say once it is back. */
async function stay(paths: readonly string[]): Promise<Map<string, string[]>> {
  const pages = new Map<string, Node>();
  // What earlier pages have fetched would be here already.
  clearPlayer();
  await comeIn();
  goDeaf();
  for (const path of paths) {
    asking.mockClear();
    const page = await open(path);
    // All others have what they show.
    if (page && hasAsked()) pages.set(path, page);
    else page?.destroy();
  }
  await hearAgain(true);
  return new Map([...pages].filter(([, page]) => page.isValid).map(([path, page]) => [path, textsOf(page)]));
}

const paths = screens().filter(isTried);
const compare = compareStayed(paths, AT_ONCE, textsOf, stay);

test.each(paths)('%s, opened while the line is away, fills once it is back', async (path) => {
  const [old, missing] = await compare(path);
  expect(old).toEqual(missing);
});
