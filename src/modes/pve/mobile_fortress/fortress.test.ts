import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { TimeTool } from '@/core/TimeTool';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { nextOpening, pveMFnewsPrefab } from './pveMFnewsPrefab';
import { pveMobileFortressHelper as fortress } from './pveMobileFortressHelper';

const SCREEN = 'mainScene/prefabs/pveMobileFortressPrefab/pveMobileFortressPrefab';
const FIRST = 'mainScene/prefabs/pveMAwarPrefab/pveMArankReward';
const NEWS = 'mainScene/prefabs/pveMobileFortressPrefab/pveMFnewsPrefab';

await useDemo();
beforeAll(async () => {
  // A Monday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-07T04:00:00Z') });
  await login();
});
beforeEach(() => {
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  return stage(SCREEN, FIRST, NEWS);
});
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};

test.each([
  [[3], 1],
  [[1], 6],
  [[7, 2], 0],
])('a boss of the days %j comes %i days after the next refresh', (days, ahead) => {
  expect(nextOpening(days) - TimeTool.getNextDayServerRefreshTime()).toBe(ahead * 86_400_000);
});

test('damage pays each tier once, and the tries of the day come to an end', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const screen = await open(SCREEN, 'TopFullScreen');
  await vi.waitFor(() => expect(fortress.serData.floorId).toBe(4));
  const askForFirsts = vi.spyOn(fortress, 'getFirstData');
  const { start, end } = battleModes[BATTLE_SCENE.PVE_FORTRESS]!;
  const paid: number[] = [];
  for (let left = 3; left > 0; left--) {
    expect(fortress.getBattlesLeft()).toBe(left);
    press(screen, '_btnChallenge');
    const param = goEmbattle.mock.lastCall![0];
    const { pveSubType, pveFloor } = param.pveSceneParam!;
    const mapId = `15_${pveSubType}_${pveFloor}`;
    start!(param as CurEmbattleParam, () => {});
    await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_FORTRESS)).toBe(mapId));
    const { rewards = [] } = await new Promise<Settlement>((settled) =>
      end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
    );
    paid.push(rewards.length);
    await vi.waitFor(() => expect(fortress.getBattlesLeft()).toBe(left - 1));
  }
  expect(paid[0]).toBeGreaterThan(0);
  expect(fortress.serData.reward).toHaveLength(new Set(fortress.serData.reward).size);
  // Each battle may have made the player the first on a floor.
  expect(askForFirsts).toHaveBeenCalledTimes(paid.length);
  press(screen, '_btnChallenge');
  expect(toast).toHaveBeenCalledWith('4_MA16');
});

test('a first clear is claimed for its own level', async () => {
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const screen = await open(SCREEN, 'TopFullScreen');
  await vi.waitFor(() => expect(screen.findDescendant('_redFirst')!.active).toBe(true));
  press(screen, '_btnFirst');
  const list = (await opened(FIRST)).findDescendant('_levels')!.$ScrollViewE;
  run(0.1);
  press(list.getNodeItemByIndex(0)!, '_btnReceive');
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(fortress.getFirstDatas(1).flatMap(({ lv, bReceive }) => (bReceive ? lv : []))).toEqual([1, 2]);
});

test('who has beaten a boss first is also told when that is known later than its news', async () => {
  const asked = vi.spyOn(fortress, 'getFirstData').mockImplementation(() => {});
  const known = vi.spyOn(fortress, 'getFirstDatas').mockReturnValue([]);
  const news = await open(NEWS, 'Canvas', (node) =>
    node.getComponent(pveMFnewsPrefab)!.setData({ type: 1, floorId: 4 }),
  );
  const isWaiting = (): boolean => news.findDescendant('_labWait')!.active;
  expect(isWaiting()).toBe(true);
  known.mockRestore();
  const [told] = asked.mock.lastCall!;
  asked.mockRestore();
  fortress.getFirstData(told);
  await vi.waitFor(() => expect(isWaiting()).toBe(false));
});
