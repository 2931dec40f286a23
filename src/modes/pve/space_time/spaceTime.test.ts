import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Constants } from '@/core/Constants';
import { drag, type Node, tap, view } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveForgottenLandHelper as land } from '../forgotten_land/pveForgottenLandHelper';
import { pveSpaceTimeHelper as spaceTime } from './pveSpaceTimeHelper';

const FOLDER = 'mainScene/prefabs/pveSpaceTimePrefab/';
const [MAP, SWEEP] = [`${FOLDER}pveSpaceTimePrefab`, `${FOLDER}pveSpaceTimeSweepPrefab`];
const REWARDS = 'public/prefabs/getItems';

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(MAP, SWEEP, REWARDS));
afterEach(() => vi.restoreAllMocks());

test.each([
  ['who has just completed a chapter stays there', [3, 10], [4, 1], [3, 10]],
  ['who has fought elsewhere goes on', [3, 7], [4, 1], [4, 1]],
  ['the map follows the furthest level', [4, 5], [4, 6], [4, 6]],
])('%s', (_what, fought, frontier, shown) => {
  vi.spyOn(land, 'getFrontier').mockReturnValue(frontier as [number, number]);
  spaceTime.setChapterId(null);
  [Constants.PveSTChapterId, Constants.PveSTLevId] = fought as [number, number];
  expect(spaceTime.getChapterId()).toEqual(shown);
  // Whoever looks at another chapter after that has left the old one.
  spaceTime.setChapterId(...(frontier as [number, number]));
  expect(spaceTime.getChapterId()).toEqual(frontier);
});

test.each([1, 10])('the map opens at level %i', async (lev) => {
  vi.spyOn(land, 'getFrontier').mockReturnValue([4, lev]);
  const map = await open(MAP);
  run(1);
  expect(Math.abs(map.findDescendant(`_level${lev}`)!.worldPosition.x - view.width / 2)).toBeLessThan(view.width / 2);
});

const press = (node: Node): void => {
  tap(node);
  run(0.6);
};

test('levels are chosen on the map, and later ones are refused', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const map = await open(MAP);
  run(1);
  const fought = (lev: number): unknown => {
    press(map.findDescendant(`_level${lev}`)!);
    press(map.findDescendant('_btnChallenge')!);
    return goEmbattle.mock.lastCall?.[0].pveSceneParam;
  };
  // All stars of level 5 are won.
  expect([fought(6), fought(5), fought(7)]).toEqual(Array(3).fill({ pveSubType: 4, pveFloor: 6 }));
  // Battles lead back here, and not to the list of the same levels.
  expect(land.home).toBe(MAP);
  expect([toast.mock.calls, spaceTime.getChapterId()]).toEqual([[['4_SPACE11']], [4, 5]]);
  // A level on which a finger drags the map stays as it is.
  drag(map.findDescendant('_level4')!, 100, 0);
  expect(spaceTime.getChapterId()).toEqual([4, 5]);
  press(map.findDescendant('_btnFindStar')!);
  expect([spaceTime.getChapterId(), spaceTime.getFindStarRed()]).toEqual([[1, 3], 0]);
});

test('sweeps are counted, and the last one closes their window', async () => {
  const isCalling = () => ReminderProxy.getReminderCount(Red.PVESPACETIMESWEEP) > 0;
  expect(isCalling()).toBe(true);
  const map = await open(MAP);
  press(map.findDescendant('_btnSweep')!);
  const sweep = await opened(SWEEP);
  for (const left of [2, 1, 0]) {
    press(sweep.findDescendant('_btnSure')!);
    (await opened(REWARDS)).destroy();
    expect(map.findDescendant('_labSweep')!.$Label.string).toBe(`扫荡 [${left}/3]`);
    run(0.2);
  }
  expect([sweep.isValid, isCalling()]).toEqual([false, false]);
});
