import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam, EmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { modeStates } from '../hub/timedModes';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { pveMineHelper as mine } from './pveMineHelper';
import { pveMineItemInfo } from './pveMineItemInfo';

const FOLDER = 'mainScene/prefabs/pveMine/';
const [MINE, INFO, RECORD, REVENGE, INCOME, GUARD] = ['', 'ItemInfo', 'Record', 'Revenge', 'GetRes', 'Guard'].map(
  (name) => `${FOLDER}pveMine${name}`,
) as [string, string, string, string, string, string];
const RESULT = 'battleScene/prefabs/battleEnd/battleEndPveMine';

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => {
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  return stage(MINE, INFO, RECORD, REVENGE, INCOME, GUARD, RESULT);
});
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};

/** Fights as the line-up asks for it. */
async function fight(param: EmbattleParam | undefined): Promise<Settlement> {
  const { start, end } = battleModes[BATTLE_SCENE.PVE_MINE]!;
  start!(param as CurEmbattleParam, () => {});
  const mapId = `28_${param!.pveMineInfo!.type}_${param!.pveMineInfo!.lev}`;
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_MINE)).toBe(mapId));
  return new Promise((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
}

test('players come to their own point first, else to the first area with a free one', () => {
  const shown = (reselect: boolean) => {
    mine.enterAutoSelectFloorArea(reselect);
    return [mine.getSelectFloor(), mine.getSelectArea()];
  };
  expect([shown(false), shown(true)]).toEqual([
    [3, 2],
    [4, 1],
  ]);
});

test('whoever follows the incomes of the floors never moves to a worse point', () => {
  const incomes = (lev: number) =>
    mine
      .getMineAreaIdListByLev(lev)
      .map((area) => cfg.getPointResSpeedByLev(lev) * (1 + mine.getBuffUpMultiple(lev, area)));
  const floors = Invoke.Config.getRowInfos('fb_mine_lev').map(({ lev }) => incomes(lev));
  for (const [i, deeper] of floors.slice(1).entries()) {
    expect(Math.min(...deeper)).toBeGreaterThan(Math.max(...floors[i]));
  }
});

test('whoever would give up a better point for a free one is told, also where nobody is attacked', async () => {
  mine.setSelectFloor(1, 1);
  const free = mine.getMinePointInfoMap(1, 1)!.find(({ userId }) => !userId)!;
  const info = await open(INFO, 'Canvas', (node) => node.getComponent(pveMineItemInfo)!.setData(free));
  const told = info.findDescendant('_labDifference')!;
  expect([told.active, told.$Label.string]).toEqual([true, '[-60/h]']);
});

test('between two seasons the card tells when the mine opens, and nobody is called there to plunder', () => {
  const { settleTime, endTime } = mine.getCurSeasonTime()!;
  const told = () => [
    modeStates[BATTLE_SCENE.PVE_MINE]!(() => {}).until,
    ReminderProxy.getReminderCount(Red.pveMineRob),
  ];
  expect(told()).toEqual([settleTime, 1]);
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(settleTime + 1);
  expect(told()).toEqual([endTime, 0]);
});

test('the income of the floor is paid once, with that of the own point', async () => {
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const red = () => ReminderProxy.getReminderCount(Red.pveMineReward);
  expect(red()).toBe(1);
  press(await open(INCOME), '_btnR');
  await vi.waitFor(() => expect(show).toHaveBeenCalledWith({ getItemList: [{ id: cfg.getItemId(), num: 320 + 280 }] }));
  expect(red()).toBe(0);
  const empty = await open(INCOME);
  const ofPoint = (income: Node): string => income.findDescendant('_labPoint')!.$Label.string;
  expect(ofPoint(empty)).toBe('');
  await vi.waitFor(() => expect(ofPoint(empty)).toBe('0'));
  press(empty, '_btnR');
  expect(toast).toHaveBeenCalledWith('5_pveMine_78');
  empty.destroy();
  // A rival has taken the point since.
  demo.player('tester', 1).changeUser({ pvpMineData: { mineLayer: 0, mineId: 0, holdStart: 0, owed: 230 } });
  await vi.waitFor(() => expect(mine.getSelfMinePointFloor()).toBe(0));
  const income = await open(INCOME);
  await vi.waitFor(() => expect(ofPoint(income)).toBe('230'));
  press(income, '_btnR');
  await vi.waitFor(() => expect(show).toHaveBeenLastCalledWith({ getItemList: [{ id: cfg.getItemId(), num: 230 }] }));
});

test('a point promises loot only as long as its holder can be plundered', async () => {
  mine.setSelectFloor(4, 1);
  const promised = async (left: number) => {
    vi.spyOn(mine, 'getUserLeaveBePlunderCount').mockReturnValue(left);
    const info = await open(INFO, 'Canvas', (node) =>
      node.getComponent(pveMineItemInfo)!.setData(mine.getMinePointInfoMap(4, 1)!.find(({ userId }) => userId)!),
    );
    await vi.waitFor(() => expect(info.findDescendant('_labValue')!.$Label.string).not.toBe(''));
    const told = [info.findDescendant('_labBattle')!.$Label.string, info.findDescendant('_lootTitle')!.active];
    info.destroy();
    return told;
  };
  expect([await promised(1), await promised(0)]).toEqual([
    ['占领并掠夺', true],
    ['仅占领', false],
  ]);
});

test('a point is taken with what it is worth, and then protected', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  mine.enterAutoSelectFloorArea(true);
  mine.setSelectFloor(2);
  const screen = await open(MINE, 'TopFullScreen');
  const free = mine.getMinePointInfoMap(2, 1)!.findIndex(({ userId }) => !userId);
  press(screen.findDescendant('_mineItemRoot')!.children[free], '_mineUser0');
  const info = await opened(INFO);
  press(info, '_btnBattle');
  const param = goEmbattle.mock.lastCall?.[0];
  expect(param).toMatchObject({ queueTotal: 2, pveMineInfo: { type: 2, lev: 2, area: 1, onlyPlunder: 0 } });
  const { bWin, rewards } = await fight(param);
  expect([bWin, rewards]).toEqual([true, [{ id: cfg.getItemId(), num: cfg.getRobbed(60) }]]);
  expect([mine.getSelfMinePointFloor(), mine.getTodayRobTime(), mine.getMinePointInfoMap(3, 2)![3].userId]).toEqual([
    2,
    2,
    undefined,
  ]);
  // As after the guard of a deeper floor.
  const result = await open(RESULT, 'Canvas', ({ $battleEndPveMine }) => $battleEndPveMine.setData({ floor: 2 }));
  const isShown = result.active;
  result.$battleEndPveMine.setData({ floor: 5 });
  expect([isShown, result.active]).toEqual([true, false]);
  press(info, '_btnBattle');
  expect(toast).toHaveBeenCalledWith('5_pveMine_73', [expect.stringMatching(/^00:/)]);
});

test('whoever has plundered the player is found on the floor of their point', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const record = await open(RECORD);
  expect(ReminderProxy.getReminderCount(Red.pveMineOccupied)).toBe(0);
  run(0.1);
  const rows = record.findDescendant('_scrollView')!.$ScrollViewE;
  const place = rows.getScrollviewDatas<{ type: number }>().findIndex(({ type }) => type === 3);
  press(rows.getNodeItemByIndex(place)!, '_btnBattle');
  const revenge = await opened(REVENGE);
  const floor = vi.spyOn(mine, 'getCurFloor').mockReturnValue(1);
  press(revenge, '_btnRevenge');
  expect(toast).toHaveBeenCalledWith('5_pveMine_80');
  floor.mockRestore();
  press(revenge, '_btnRevenge');
  const { userId } = rows.getScrollviewDatas<{ userId: number }>()[place];
  const inView = mine.getMinePointInfoMap(mine.getSelectFloor(), mine.getSelectArea())!;
  expect(inView.map((point) => point.userId)).toContain(userId);
  expect([revenge.isValid, record.isValid]).toEqual([false, false]);
});

test('whoever has beaten the guard comes back to the floor behind it', async () => {
  const pveMineInfo = { type: 1, lev: 5, area: 0, point: 0, onlyPlunder: 0 } as const;
  const report = { combat: 400_000, heroAliasArr: [], campCombatMap: {}, heroHighestCombat: {} };
  await new Promise((done) => Invoke.Net.request('game.attrHandler.updateUserCombat', report, done));
  const guard = await open(GUARD, 'TopFullScreen', ({ $pveMineGuard }) => $pveMineGuard.setData({ lev: 5 }));
  // The battle lies over it.
  const battle = await open(INCOME, 'TopFullScreen');
  const { bWin } = await fight({ battleScene: BATTLE_SCENE.PVE_MINE, pveMineInfo });
  expect([bWin, mine.getCurFloor()]).toEqual([true, 5]);
  battle.destroy();
  await opened(MINE);
  expect([guard.isValid, mine.getSelectFloor()]).toEqual([false, 5]);
});
