/*
 * Plays the phantom hall with demo data. The fill of the gift bars is checked as plain arithmetic;
 * the other tests open prefabs, tap nodes by name and wait until the answers have changed the
 * helper's record or the screen. Their expected floors and claims rest on the player that the
 * login brings, so a change to that player moves the numbers.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, hasNextBattle, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { giftBars } from './pvePhantomHallGift';
import { pvePhantomHallHelper as hall } from './pvePhantomHallHelper';
import { pvePhantomHallReward } from './pvePhantomHallReward';

const HALL = 'mainScene/prefabs/pvePhantomHall/pvePhantomHall';

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(HALL, `${HALL}DayReward`, `${HALL}Gift`, `${HALL}Reward`));
afterEach(() => vi.restoreAllMocks());

/**
 * The node is looked up after the stage has run on, so that rows made in the meantime are found
 * too.
 */
const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};
/**
 * The index counts rows from 0: among the tabs, index 1 is the hall of type 2.
 */
const rowOf = (screen: Node, list: string, index: number): Node => {
  run(0.1);
  return screen.findDescendant(list)!.$ScrollViewE.getNodeItemByIndex(index)!;
};

test.each([
  [7, [0, 0]],
  [9, [0.6, 0]],
  [12, [1, 0.4]],
  [15, [1, 1]],
])('with %i floors the bars beside the gift of floor 10 are filled to %j', (passed, bars) => {
  // With 9 floors passed, the bar before starts at the middle, 7.5, and is (9 - 7.5) / 2.5 = 0.6
  // full. With 12, the bar behind is (12 - 10) / 5 = 0.4 full.
  expect(giftBars({ floor: 10, lastFloor: 5, nextFloor: 20 }, passed)).toEqual(bars);
});

test('a hall leads to its next floor, and after a victory straight on', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const screen = await open(HALL, 'TopFullScreen');
  press(rowOf(screen, '_types', 1), '_bg');
  press(screen, '_btnChallenge');
  const pveSceneParam = { pveSubType: 2, pveFloor: 38 };
  expect(goEmbattle).toHaveBeenCalledWith(expect.objectContaining({ pveSceneParam }));
  expect(rowOf(screen, '_types', 1).findDescendant('_labFloor')!.$Label.string).toBe('第38层');

  const { start, end, next } = battleModes[BATTLE_SCENE.PVE_VIR]!;
  const running = () => BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_VIR);
  start!({ pveSceneParam } as CurEmbattleParam, () => {});
  // The answer comes later, so the running battle is polled for.
  await vi.waitFor(() => expect(running()).toBe('11_2_38'));
  const place = parseMapId('11_2_38')!;
  const { bWin } = await new Promise<Settlement>((settled) =>
    end!({ uuid: '', mapId: '11_2_38', place, battleInfo: null }, settled, () => {}),
  );
  // The victory moves the hall from floor 38 to 39. Floor 100 has none behind it in the table,
  // hence the last false.
  expect([bWin, hall.getPveProgress(2), hasNextBattle('11_2_38'), hasNextBattle('11_2_100')]).toEqual([
    true,
    39,
    true,
    false,
  ]);
  // The place is still that of floor 38; the new floor comes from the hall's progress.
  next!(place, () => {});
  await vi.waitFor(() => expect(running()).toBe('11_2_39'));
});

test('rewards of days and floors are claimed once; what was claimed goes to the end', async () => {
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const beginner = vi.spyOn(hall, 'getDayRewardFloor').mockReturnValue(0);
  const none = await open(`${HALL}DayReward`);
  expect(none.findDescendant('_labFloor')!.$Label.string).toBe('通过第1层');
  none.destroy();
  // Without this the next popup would also see floor 0, hide its button and claim nothing.
  beginner.mockRestore();
  const day = await open(`${HALL}DayReward`);
  press(day, '_btnReceive');
  await vi.waitFor(() => expect([day.isValid, hall.isReceiveDayReward(1)]).toEqual([false, true]));

  const floors = await open(`${HALL}Reward`, 'Canvas', (node) => node.getComponent(pvePhantomHallReward)!.setData(1));
  const listed = () => {
    run(0.1);
    return floors
      .findDescendant('_floors')!
      .$ScrollViewE.getScrollviewDatas()
      .map((row) => (row as { floor: number }).floor);
  };
  // Floor 100 leads because it alone is unclaimed. Once it is claimed too, all rows sort as equal
  // and fall back to the order of the table, with 100 at the end.
  expect(listed()).toEqual([100, 5, 10, 20, 30, 45, 60, 80]);
  press(rowOf(floors, '_floors', 0), '_btnReceive');
  // The first call came from the reward of the day, the second comes from this one.
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(2));
  expect([listed().at(-1), hall.hasFloorReward(1)]).toEqual([100, false]);
});

test('a pack is sold to those who have reached its floor', async () => {
  vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const gifts = await open(`${HALL}Gift`);
  const pack = rowOf(gifts, '_gifts', 2);
  press(pack, '_btnBuy');
  await vi.waitFor(() => expect(20 in hall.getGiftMapByType(1)).toBe(true));
  await vi.waitFor(() => expect(pack.findDescendant('_bought')!.active).toBe(true));
});
