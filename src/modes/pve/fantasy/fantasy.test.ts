/*
 * Drives the mode against the demo server with its real screens: the boss map with its star
 * rewards, the help list, and the player's own boss. The tests tap nodes by name and compare what
 * the screens show with what the helper knows. No battle scene is opened: goEmbattle is mocked to
 * catch the line-up parameter, and play() hands it straight to the start and end of the battle
 * mode. The login happens once for all tests, while the stage is set before each.
 */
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
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { CHAT } from '@/social/chat/privateChat';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveFantasyHelper as fantasy } from './pveFantasyHelper';

const FOLDER = 'mainScene/prefabs/pveFantasy/';
/**
 * The order of the names must match the constants they are unpacked into.
 */
const [SCREEN, MAP, STARS, HELP] = ['', 'BossMap', 'StarReward', 'Help'].map((name) => `${FOLDER}pveFantasy${name}`);
const SCENE = BATTLE_SCENE.PVE_FANTASY;
const HOUR = 3_600_000;

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(SCREEN, MAP, STARS, HELP, CHAT));
afterEach(() => vi.restoreAllMocks());

/**
 * The stage runs on for a moment before the tap, so that the screen has settled after whatever
 * came before.
 */
const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};
/**
 * Rows without a node are dropped, so a position here equals the position in the data only while
 * no earlier row is missing.
 */
const cells = (screen: Node, list: string): Node[] => {
  const { $ScrollViewE } = screen.findDescendant(list)!;
  return $ScrollViewE.getScrollviewDatas().flatMap((_, i) => $ScrollViewE.getNodeItemByIndex(i) ?? []);
};
const textOf = (node: Node, name: string): string => node.findDescendant(name)!.$Label.string;

/** Plays the battle of a line-up to its end. */
async function play(param: unknown): Promise<Settlement> {
  const { start, end } = battleModes[SCENE]!;
  start!(param as CurEmbattleParam, () => {});
  // The callback given to start does nothing, so the running battle is found by polling for its
  // map id.
  const mapId = await vi.waitUntil(() => BattlingDataMgr.getBattlingMapIdByScene(SCENE));
  const place = parseMapId(mapId)!;
  const { bossId, bossStar, buffId2 } = (param as CurEmbattleParam).fantasyInfo!;
  // The map id alone has to carry the boss, its stars and its second buff through the battle.
  expect(place.fantasyInfo).toEqual({ bossId, bossStar, buffId2 });
  // Only the settled callback resolves the promise; if end takes the other one, the test runs into
  // its timeout.
  const settlement = await new Promise<Settlement>((settled) =>
    end!({ uuid: '', mapId, place, battleInfo: null }, settled, () => {}),
  );
  // The fight button first looks for a battle still running in this scene, so the entry must go
  // before the next press can reach the line-up.
  BattlingDataMgr.delBattlingDataByScene(SCENE);
  return settlement;
}

test('the map lists each boss once below its race, and its stars bring rewards', async () => {
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const map = await open(MAP);
  const names = cells(map, '_tabs').map((tab) => textOf(tab, '_labRace'));
  // The tabs follow the map's own order of races, 1, 2, 3, 6, 4, 5, and not the ascending ids.
  expect(names).toEqual(['联邦', '极地', '环海', '混沌', '深空', '秩序']);
  // One star is 24 wide, so the division turns the width of a strip back into its count: 312 gives
  // 13.
  const strips = () => cells(map, '_bosses').map((boss) => boss.findDescendant('_lit')!.width / 24);
  const masks = () => cells(map, '_bosses').map((boss) => boss.findDescendant('_mask')!.active);
  // Only the second boss of the first race was never beaten, and the third has 13 stars.
  expect([masks(), strips()[2]]).toEqual([[false, true, false], 13]);
  press(map, '_btnStarReward');
  const rewards = await opened(STARS);
  const states = () => cells(rewards, '_scrollview').map((step) => step.findDescendant('_btnReceive')!.active);
  // Just one of the first four steps can be claimed, which agrees with the reminder's count of 1.
  expect(states().slice(0, 4)).toEqual([false, false, true, false]);
  expect(ReminderProxy.getReminderCount(Red.pveFantasyStarReward)).toBe(1);
  press(cells(rewards, '_scrollview')[2], '_btnReceive');
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(1));
  run(0.1);
  expect([states()[2], ReminderProxy.getReminderCount(Red.pveFantasyStarReward)]).toEqual([false, 0]);

  // The guild beats one of them meanwhile.
  demo.player('tester').changeUser({ fantasyBattleData: { killBossStarMap: { 36201: 1 } } });
  // A count of 0 is falsy, so the polling goes on until the changed data has arrived.
  await vi.waitUntil(() => fantasy.getOwnStarCountByBossId(36_201));
  run(0.1);
  expect(masks()).toEqual([false, false, false]);
  // Nothing is promised beyond the last reward.
  const isPromised = () => map.findDescendant('_labNext')!.active;
  expect(isPromised()).toBe(true);
  // 400 stars lie beyond the last threshold, so the label for the next reward has to vanish.
  demo.player('tester').changeUser({ fantasyBattleData: { killBossStarMap: { 36201: 400 } } });
  await vi.waitFor(() => expect(isPromised()).toBe(false));
});

test('others are helped as long as their boss is there, and as often as the day allows', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const list = await open(HELP);
  const help = (i: number): Node => cells(list, '_list')[i].findDescendant('_btnHelp')!;
  // One help is already counted for today, so the two wins bring the count to 2 and then 3, which
  // is the day's limit.
  for (const times of [2, 3]) {
    press(list, '_btnHelp');
    expect((await play(goEmbattle.mock.lastCall![0])).bWin).toBe(true);
    expect(fantasy.getTodayHelpTimes()).toBe(times);
  }
  // Those who were helped need it no more.
  expect(cells(list, '_list')).toHaveLength(1);
  // Somebody in the list still needs help, but with no help left today the reminder stays silent.
  expect(ReminderProxy.getReminderCount(Red.pveFantasyStarHelp)).toBe(0);
  press(list, '_btnHelp');
  expect(toast).toHaveBeenCalledWith('12_pveFantasy21');
  const now = Invoke.userData.getServerTime();
  // Moving the server clock eight hours ahead lets the boss's time run out without waiting;
  // afterEach restores the clock.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(now + 8 * HOUR);
  run(0.4);
  expect([help(0).$Button.interactable, textOf(list, '_labTime')]).toEqual([false, '首领已离开']);
});

test('a boss keeps its wounds until it is beaten, then the next one is waited for', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const screen = await open(SCREEN, 'TopFullScreen');
  const { bossId, bossStar } = fantasy.getCurBoss()!;
  press(screen, '_btnAsk');
  // The guild reads of it in the chat.
  (await opened(CHAT)).destroy();
  expect(fantasy.getGuildHelpMap()).toHaveProperty(`${fantasy.getCurBoss()!.userId}`);
  let left = fantasy.getCurBoss()!.hpPercent;
  // Each round fights the same boss with what the last one left of it. Its health may never rise,
  // and a battle counts as won only when it brings the health to 0.
  while (left > 0) {
    press(screen, '_btnFight');
    const { bWin } = await play(goEmbattle.mock.lastCall![0]);
    expect(fantasy.getCurBossLastHpPercent()).toBeLessThanOrEqual(left);
    left = fantasy.getCurBossLastHpPercent();
    expect(bWin).toBe(left === 0);
  }
  // Beating a boss credits as many stars as the level it was fought at.
  expect(fantasy.getOwnStarCountByBossId(bossId)).toBe(bossStar);
  expect([screen.findDescendant('_btnFight')!.active, textOf(screen, '_labTime')]).toEqual([
    false,
    expect.stringContaining('后来袭'),
  ]);
});
