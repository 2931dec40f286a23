import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE as Scene } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { pvpColstarCfgMgr } from '@/modes/pvp_cross/star_map/pvpColstarCfgMgr';
import { pvpColstarData } from '@/modes/pvp_cross/star_map/pvpColstarData';
import { getRedTypesByBattleScenes } from '@/modes/sceneReds';
import { UnlockManager } from '@/player/UnlockManager';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveTreasureHallHelper } from '../treasure_hall/pveTreasureHallHelper';
import { HUB_CARDS } from './hubCards';
import { pveHelper, ENUM_PVE_TYPE as Type } from './pveHelper';
import { modeStates, TIMED_MODES } from './timedModes';

const HUB = 'mainScene/prefabs/pvePrefab/pvePrefab';
const TIMED = 'mainScene/prefabs/pveDemonPalace/pveDemonPalacePrefab';
const HOUR = 3_600_000;

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(HUB, TIMED));
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
});

const cardOf = (screen: Node, place: number): Node =>
  screen.findDescendant('_cards')!.$ScrollViewE.getNodeItemByIndex(place)!;
const textOf = (card: Node, name: string): string => card.findDescendant(name)!.$Label.string;

test('the hub asks for the modes, also after battles, and leads on to the timed ones', async () => {
  const getList = vi.spyOn(pveHelper, 'getList');
  const hub = await open(HUB);
  Invoke.Event.emit(EventKeyEnum.endBattle_callback, Scene.PVE_VIR);
  expect(getList).toHaveBeenCalledTimes(2);
  await vi.waitFor(() => expect(pveHelper.getVirtualDrillProgress()).toBe(118));
  tap(hub.findDescendant('_btnDemonPalace')!.findDescendant('_bg')!);
  const modes = (await opened(TIMED)).findDescendant('_cards')!.$ScrollViewE.getScrollviewDatas();
  expect(modes).toContainEqual(expect.objectContaining({ scene: Scene.TREASUREHALL_UNREAL }));
});

test('a mode that opens while the hub does shows at once', async () => {
  const unlock = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(false);
  const card = (await open(HUB)).findDescendant('_btnKnightExp')!;
  const shown = () => [card.findDescendant('_spineBgAni')!.active, textOf(card, '_labUnlockTip') !== ''];
  expect(shown()).toEqual([false, true]);
  unlock.mockReturnValue(true);
  Invoke.Event.emit(EventKeyEnum.unlock_cfgids, [1111]);
  expect(shown()).toEqual([true, false]);
});

test('whatever calls for the player in a mode shows on the card of the hub before it', () => {
  const cards = { 1: HUB_CARDS._btnDemonPalace, 2: HUB_CARDS._btnKingdomTour };
  // The star-map war has a button of its own in the city.
  const modes = TIMED_MODES.filter(({ scene }) => scene !== Scene.PVP_COLSTAR);
  const unseen = modes.filter(({ scene, set }) =>
    getRedTypesByBattleScenes([scene]).some((red) => !cards[set].red.includes(red)),
  );
  expect(unseen).toEqual([]);
});

test('a floor is told of once, and only for modes that the server knows', () => {
  const changed = vi.fn();
  Invoke.Event.on(EventKeyEnum.VirtualDrillType1LayerChange, changed);
  pveHelper.pveList = [{ type: Type.VIR, red: 0, layer: 3 }];
  for (const layer of [3, 4, 4]) pveHelper.setVirtualDrillProgress(layer);
  pveHelper.pveList = [];
  pveHelper.setVirtualDrillProgress(5);
  expect([changed.mock.calls.length, pveHelper.getPveData(Type.VIR)]).toEqual([1, 0]);
});

test('cards say how long a mode is open, and closed ones only lead back into a battle', async () => {
  const screen = await open(TIMED, 'Canvas', (node) => node.$pveDemonPalacePrefab.setPveType(2));
  const boss = modeStates[Scene.BOSSCAMPAIGN]!;
  const resume = vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(true);
  const show = (isOpen: boolean, left: number) => {
    const until = Invoke.userData.getServerTime() + left;
    modeStates[Scene.BOSSCAMPAIGN] = () => ({ isOpen, until, tries: { free: 5, used: 7 } });
    Invoke.Event.emit(EventKeyEnum.REFRESH_PVEBATTLENUM);
    const card = cardOf(screen, 0);
    tap(card.findDescendant('_btnClick')!);
    run(0.5);
    return [textOf(card, '_labTime'), textOf(card, '_labInfo1'), resume.mock.calls.length];
  };
  expect(show(true, 2.11 * HOUR)).toEqual(['2小时6分后结束', '剩余次数 0/5', 1]);
  expect(show(false, 50.5 * HOUR)).toEqual(['2天2小时后开启', '剩余次数 0/5', 2]);
  modeStates[Scene.BOSSCAMPAIGN] = boss;
});

test('without a camp the star-map war says why it can’t be entered', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  vi.spyOn(pvpColstarData, 'getSelfMatchCampId').mockReturnValue(undefined);
  const screen = await open(TIMED, 'Canvas', (node) => node.$pveDemonPalacePrefab.setPveType(2));
  const card = TIMED_MODES.filter(({ set }) => set === 2).findIndex(({ scene }) => scene === Scene.PVP_COLSTAR);
  screen.findDescendant('_cards')!.$ScrollViewE.scrollToIndex(card);
  run(0.5);
  tap(cardOf(screen, card).findDescendant('_btnClick')!);
  expect(toast).toHaveBeenCalledWith('colstar_open_time');
});

// The war is fought from the 20th to the 28th, the treasure hall is closed on Wednesdays and Saturdays.
test.each([
  ['2026-12-03', '2026-12-20', true, '2026-12-04'],
  ['2026-12-05', '2026-12-20', false, '2026-12-06'],
  ['2026-12-28', '2026-12-29', true, '2026-12-29'],
  ['2026-12-30', '2027-01-20', false, '2026-12-31'],
])('on %s the war turns on %s', (today, war, isHallOpen, hall) => {
  vi.spyOn(pvpColstarCfgMgr, 'getBattleDays').mockReturnValue([20, 28]);
  // Where the server stands.
  vi.stubEnv('TZ', 'Asia/Shanghai');
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(Date.parse(`${today}T12:00:00`));
  const dayOf = (ms = 0) => Invoke.userData.getServerRefreshMomentBy(ms).format('YYYY-MM-DD');
  const { isOpen, until } = modeStates[Scene.TREASUREHALL_UNREAL]!(() => {});
  expect([dayOf(modeStates[Scene.PVP_COLSTAR]!(() => {}).until), isOpen, dayOf(until)]).toEqual([
    war,
    isHallOpen,
    hall,
  ]);
  expect(pveTreasureHallHelper.isOpen()).toBe(isHallOpen);
});
