import { expect, test } from 'vitest';
import { tap } from '@/engine';
import type { KnowledgeListEntry } from '@/fleet/commander/commanderHelper';
import type { FortRunState } from '@/modes/pve/space_warp/FortStore';
import { forgottenOn } from './choices';
import { close, demo, enterGame, goDeaf, hearAgain, open, run, screens } from './play';

const MOVES = 'Things move there by themselves.';
const SORTED = 'What was done there moves down the list.';

const EXCEPTIONS: Record<string, string> = {
  adventurePrefab: MOVES,
  guildWarMapPrefab: MOVES,
  pvpColstar: MOVES,
  mailPrefab: SORTED,
  guildInteriorPrefab: SORTED,
  carrierDetailScienceItem: 'The page that it is a part of tells it what was done.',
  guidePrefab: 'A step is shown again if its answer got lost.',
};

const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

await enterGame();
const { userData } = demo.player('demo', 1).data;

const hasSkill = (skill: number): boolean => {
  const { skillMap = {} } = userData.pveFortSoloData as FortRunState;
  return Object.values(skillMap).some(({ skillId }) => skillId === skill);
};
const hasStudied = ({ type, lev }: KnowledgeListEntry): boolean =>
  userData.commandKnowledgeData.knowledgeTypeMap[type] === lev + 1;

test.each([
  ['pveSpaceWarp/pveSWSelectSkill', '_skills', '_btnSelect', hasSkill],
  ['carrierPrefab/commander/knowledgePrefab', '_scrollview', '_btnStudy', hasStudied],
] as const)('on %s the one is taken that was chosen before the line broke', async (path, list, button, isTaken) => {
  const screen = (await open(`mainScene/prefabs/${path}`))!;
  const { $ScrollViewE } = screen.findDescendant(list)!;
  const third = $ScrollViewE.getScrollviewDatas<never>()[2];
  tap($ScrollViewE.getNodeItemByIndex(2)!);
  await hearAgain(true);
  tap(screen.findDescendant(button)!);
  await run(0.5, 2);
  expect(isTaken(third)).toBe(true);
  await close();
});

test('materials stay chosen while nothing is done, and go once they were spent', async () => {
  const screen = (await open('mainScene/prefabs/CardDetails/cardEquip/equipPromoteStrongPrefab'))!;
  const experience = () => screen.findDescendant('_txt_exp')!.$Label.string;
  tap(screen.findDescendant('_equipMaterItem1')!.findDescendant('_node_touch')!);
  await hearAgain(true);
  expect(experience()).toBe('0+20/780');
  goDeaf();
  tap(screen.findDescendant('_btn_up_equip')!);
  await run(0.5, 2);
  await hearAgain(true);
  expect(experience()).toBe('20/780');
  await close();
});

test.each(screens().filter(isTried))('what a player has chosen on %s stays when it is drawn anew', async (path) => {
  expect(await forgottenOn(path)).toEqual({});
});
