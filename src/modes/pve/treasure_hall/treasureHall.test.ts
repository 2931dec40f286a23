import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveTreasureHallHelper as hall } from './pveTreasureHallHelper';

const FOLDER = 'mainScene/prefabs/pveTreasureHall/';
const [HALL, FLOORS] = [`${FOLDER}pveTreasureHall`, `${FOLDER}pveTreasureHallFloors`];

const demo = await useDemo();
beforeAll(async () => {
  // A Monday, on which the hall is open.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-07T04:00:00Z') });
  await login();
});
beforeEach(() => stage(HALL, FLOORS));
afterEach(() => vi.restoreAllMocks());

test.each([
  [29, 3, [1, 4]],
  [30, 2, [1, 4]],
  [30, 3, [2, 1]],
  [31, 0, [2, 1]],
])('on floor %i with %i stars the fight is in phase and floor %j', (floor, stars, fought) => {
  const before = hall.treasureData.visionBattleData;
  hall.treasureData.visionBattleData = { floor, curFloor: 4, battleStarMap: { [floor]: stars } };
  expect([hall.getFbWorldBossType(), hall.getFloor()]).toEqual(fought);
  hall.treasureData.visionBattleData = before;
});

test('the floor that is chosen is the one that is fought, until there are no tries left', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const screen = await open(HALL);
  tap(screen.findDescendant('_btnDifficulty')!);
  const floors = await opened(FLOORS);
  tap(floors.findDescendant('_floors')!.$ScrollViewE.getNodeItemByIndex(9)!.findDescendant('_btnChoose')!);
  await vi.waitFor(() => expect(floors.isValid).toBe(false));
  const challenge = (): void => {
    run(0.6);
    tap(screen.findDescendant('_btnChallenge')!);
  };
  challenge();
  expect(goEmbattle).toHaveBeenCalledWith(expect.objectContaining({ pveSceneParam: { pveSubType: 1, pveFloor: 10 } }));
  hall.setBattleNum(3);
  challenge();
  expect([goEmbattle.mock.calls.length, toast.mock.calls]).toEqual([1, [['4_MA16']]]);
  hall.setBattleNum(1);
});

test('the hall opens by the calendar of the server, wherever the player is', () => {
  vi.stubEnv('TZ', 'America/New_York');
  // There it is Tuesday still.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(Date.parse('2026-12-09T04:00:00Z'));
  expect([hall.isOpen(), new Date(hall.getStarTime()).getUTCDate()]).toEqual([false, 9]);
  vi.unstubAllEnvs();
});

test('a page that stays open closes with the hall', async () => {
  const screen = await open(HALL);
  const staysOpen = (): boolean => {
    Invoke.Event.emit(PlayerEvent.dayTurned);
    return screen.isValid;
  };
  expect(staysOpen()).toBe(true);
  vi.spyOn(hall, 'isOpen').mockReturnValue(false);
  expect(staysOpen()).toBe(false);
});

test('who has looked into the hall is called again the next day', () => {
  vi.spyOn(hall, 'isOpen').mockReturnValue(true);
  const calls = () => ReminderProxy.getReminderCount(Red.TREASUREHALL);
  hall.isRedFirst = true;
  expect(calls()).toBe(0);
  Invoke.Event.emit(PlayerEvent.dayTurned);
  expect(calls()).toBe(1);
});

test('a new day brings its tries before the server tells of them', () => {
  const { battleTime } = hall.treasureData;
  hall.setBattleNum(3);
  hall.treasureData.battleTime = Date.now() - 86_400_000;
  expect([hall.getBattleNum(), hall.getSweepDataRed()]).toEqual([0, 1]);
  hall.treasureData.battleTime = battleTime;
  expect([hall.getBattleNum(), hall.getSweepDataRed()]).toEqual([3, 0]);
  hall.setBattleNum(1);
});

/** Fights for the player, as the line-up and the battle do. */
async function fight(scene: BATTLE_SCENE, pveSubType: number, pveFloor: number): Promise<Settlement> {
  const { start, end } = battleModes[scene]!;
  const mapId = `${scene}_${pveSubType}_${pveFloor}`;
  start!({ pveSceneParam: { pveSubType, pveFloor } } as CurEmbattleParam, () => {});
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(scene)).toBe(mapId));
  return new Promise((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
}

test('a victory brings stars and opens the next floor', async () => {
  const floor = hall.getProgress();
  const { bWin } = await fight(BATTLE_SCENE.TREASUREHALL_UNREAL, 1, floor);
  expect([bWin, hall.getStarMap()[floor], hall.getFloor(), hall.getBattleNum()]).toEqual([
    true,
    expect.any(Number),
    floor + 1,
    2,
  ]);
});

test('behind the last floor the damage decides what a fight brings', async () => {
  demo.player('tester', 1).changeUser({ treasureData: { visionBattleData: { floor: 31 } } });
  const { bWin, rewards = [] } = await fight(BATTLE_SCENE.TREASUREHALL_REAL, 2, 1);
  expect([bWin, rewards.length > 0]).toEqual([true, true]);
});
