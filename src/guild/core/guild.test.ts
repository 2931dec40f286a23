import { DAY } from '@demo/durations';
import { EMPTIED } from '@demo/merge';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import type { MapIdInfo } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap, touchInput } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import { socketClient } from '@/net/protocol/SocketClient';
import { asToastPrefab } from '@/player/asToastPrefab';
import { UnlockManager } from '@/player/UnlockManager';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { Position } from './GuildRecord';
import { Membership } from './guildData';
import { guildHelper } from './guildHelper';
import { interiorBoard } from './interior';
import { MemberAction as A, actionsOn, MEMBER_ACTIONS } from './memberActions';

const FOLDER = 'mainScene/prefabs/guildPrefab/';
const HALL = `${FOLDER}guildPrefab`;

const demo = await useDemo();
const player = demo.player('tester', 1);
const { userId } = player;
const heard = () => push(player, 'test', {});
const guild = () => Invoke.guildData.getData()!;

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const listOf = <T>(screen: Node, name: string): readonly T[] => nodeOf(screen, name).$ScrollViewE.getScrollviewDatas();
const rowOf = (screen: Node, name: string, index: number): Node =>
  nodeOf(screen, name).$ScrollViewE.getNodeItemByIndex(index)!;

beforeAll(() => login());
beforeEach(async () => {
  const names = ['guildListPrefab', 'guildBuildPrefab', 'guildBuildManagePrefab', 'guildOperationBtnPrefab'];
  await stage(HALL, 'public/prefabs/getItems', ...names.map((name) => FOLDER + name));
});
afterEach(() => vi.restoreAllMocks());

test('notices that nobody has touched stay as they are', async () => {
  await stage(`${FOLDER}guildSetPrefab`);
  Invoke.userData.getUserInfo().vip = 0;
  const sent = vi.spyOn(guildHelper, 'setGuild').mockReturnValue();
  const { guildNotice, recruitNotice } = guild();
  const settings = await open(`${FOLDER}guildSetPrefab`);
  press(settings, '_btnSave');
  nodeOf(settings, '_editNotice').$EditBox.string = '周一见';
  press(settings, '_btnSave');
  const textsOf = ([{ params }]: (typeof sent.mock.calls)[number]) =>
    params.flatMap(({ param }) => ('text' in param ? param.text : []));
  expect(sent.mock.calls.map(textsOf)).toEqual([
    [recruitNotice, guildNotice],
    [recruitNotice, '周~见'],
  ]);
});

test('a double click on what can be done about a member only shows it: the guild is left by a tap of its own', async () => {
  const build = await open(`${FOLDER}guildBuildPrefab`, 'TopFullScreen', (node) =>
    node.getComponent<Diza & { setData(tab: number): void }>('guildBuildPrefab')!.setData(2),
  );
  const members = await vi.waitUntil(() => nodeOf(build, '_pages').children[0]?.children[0]);
  run(0.5);
  const own = listOf<{ userId: number }>(members, '_members').findIndex((member) => member.userId === userId);
  const row = rowOf(members, '_members', own);
  const { worldPosition } = nodeOf(row, '_open');
  const touch = (): void => {
    touchInput.press(0, worldPosition);
    touchInput.release(0, worldPosition);
  };
  touch();
  run(0.4);
  await vi.waitUntil(() => nodeOf(row, '_buttons').getChildByName(`${A.leave}`));
  const leave = vi.spyOn(guildHelper, 'exitGuildList').mockReturnValue();
  const calls = [0.6, 0].map((pause) => {
    touch();
    run(pause);
    return leave.mock.calls.length;
  });
  expect(calls).toEqual([0, 1]);
});

test('a member leaves, waits, and joins another guild, whose hall opens', async () => {
  const hall = await open(HALL, 'TopFullScreen');
  press(hall, '_btnMembers');
  const build = await opened(`${FOLDER}guildBuildPrefab`);
  const members = await vi.waitUntil(() => nodeOf(build, '_pages').children[0]?.children[0]);
  run(0.5);
  const own = listOf<{ userId: number }>(members, '_members').findIndex((member) => member.userId === userId);
  const row = rowOf(members, '_members', own);
  press(row, '_open');
  run(0.1);
  const buttons = nodeOf(row, '_buttons');
  tap(await vi.waitUntil(() => buttons.getChildByName(`${A.leave}`)));
  await vi.waitUntil(() => !hall.isValid && !build.isValid);
  expect([Invoke.userData.getUserInfo().guildId, Invoke.guildData.getChange()]).toEqual([0, Membership.removed]);

  const list = await open(`${FOLDER}guildListPrefab`, 'TopFullScreen');
  await vi.waitUntil(() => listOf(list, '_guilds').length > 0);
  run(0.2);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  press(rowOf(list, '_guilds', 0), '_btnApply');
  expect(toast).toHaveBeenCalledWith('7_guild217', expect.anything());

  player.changeUser({ exitGuildTime: 0 });
  await heard();
  press(rowOf(list, '_guilds', 0), '_btnApply');
  await opened(HALL);
  expect(list.isValid).toBe(false);
  expect(guild().position).toBe(Position.member);
  const condition = { guild_level: [`${Invoke.guildData.getGuildLevel()}`] };
  expect(UnlockManager.getInstance().checkConditions([condition])).toBe(true);
});

test('whoever is expelled is told so once, wherever he is, and what belongs to the guild closes', async () => {
  const notice = vi.spyOn(asToastPrefab, 'show').mockReturnValue();
  const screens = [await open(`${FOLDER}guildBossPrefab`, 'TopFullScreen'), await open(`${FOLDER}guildDailyPrefab`)];
  player.changeUser({ guildId: 0 });
  await push(player, 'on_guild_change', { guildId: 0 });
  const options = { noCancel: true, outlivesPages: true };
  expect(notice.mock.calls).toEqual([['4_guild137', [], options, expect.any(Function)]]);
  notice.mock.calls[0][3]!();
  expect(screens.map(({ isValid }) => isValid)).toEqual([false, false]);
});

test('who is expelled while he leaves is told so, too; a guild that takes him meanwhile stays as it is', async () => {
  await push(player, 'on_guild_data', { guildId: 9, exp: 0, level: 3, userMap: {} });
  const notice = vi.spyOn(asToastPrefab, 'show').mockReturnValue();
  const hall = await open(HALL, 'TopFullScreen');
  demo.disturb('game.guildHandler.exitGuildList', { code: 2301, times: 1 });
  MEMBER_ACTIONS[A.leave].run(member(userId, Position.member), () => {});
  player.push('on_guild_change', { guildId: 0 });
  const [, , , confirm] = await vi.waitUntil(() => notice.mock.lastCall);
  await push(player, 'on_guild_data', { guildId: 12, exp: 0, level: 3, userMap: {} });
  confirm!();
  expect([hall.isValid, Invoke.guildData.getGuildLevel()]).toEqual([true, 3]);
});

test.each([BATTLE_SCENE.GUILD_BOSS, BATTLE_SCENE.GUILD_ADV, BATTLE_SCENE.GUILD_WAR_NEW])(
  'who has lost the guild during a battle (%i) doesn’t come back into it',
  async (scene) => {
    vi.spyOn(asToastPrefab, 'show').mockReturnValue();
    await push(player, 'on_guild_change', { guildId: 0 });
    await new Promise<void>((done) => battleModes[scene]!.back!({} as MapIdInfo, {}, done));
    const screens = Invoke.Loader.getScreens().map(({ __prefabPath }) => __prefabPath);
    expect(screens).toEqual([`${FOLDER}guildListPrefab`]);
  },
);

test('a battle that was left unfinished in the last guild isn’t taken up in the next', async () => {
  vi.spyOn(asToastPrefab, 'show').mockReturnValue();
  await push(player, 'on_guild_data', { guildId: 9, exp: 0, level: 1, userMap: {} });
  BattlingDataMgr.addBattlingDataByBattleInfo({ mapId: `${BATTLE_SCENE.GUILD_BOSS}_2`, result: [] } as never);
  await push(player, 'on_guild_change', { guildId: 0 });
  await push(player, 'on_guild_data', { guildId: 12, exp: 0, level: 1, userMap: {} });
  expect(BattlingDataMgr.checkBackBattling(BATTLE_SCENE.GUILD_BOSS)).toBe(true);
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.GUILD_BOSS)).toBeUndefined());
});

test.each([
  ['starts none against the next', true, 0],
  ['joins in', false, 1],
])('who agrees to an impeachment %s', async (_what, isOver, asked) => {
  const notice = vi.spyOn(asToastPrefab, 'show').mockReturnValue();
  const impeach = vi.spyOn(guildHelper, 'kickPresiden').mockReturnValue();
  await open(HALL, 'TopFullScreen');
  const kickWaitTime = Invoke.userData.getServerTime() + 60_000;
  await push(player, 'on_guild_data', { guildId: 9, exp: 0, level: 1, userMap: {}, kickWaitTime });
  if (isOver) await push(player, 'on_guild_change', { kickWaitTime: 0 });
  notice.mock.lastCall![3]!();
  await push(player, 'on_guild_change', { kickWaitTime: 0 });
  expect(impeach).toHaveBeenCalledTimes(asked);
});

test('the badges of the hall follow what waits for the player, wherever that has changed', async () => {
  await push(player, 'on_guild_data', { guildId: 9, exp: 0, level: 1, userMap: {}, guildBossMap: { bossId: 1 } });
  const hall = await open(HALL, 'TopFullScreen');
  const badge = nodeOf(hall, '_red_boss');
  expect(badge.active).toBe(true);
  player.changeUser({ userBossMap: { 1: { challengeCount: 2 } } });
  await heard();
  await vi.waitUntil(() => !badge.active);
});

const member = (id: number, position: Position) => ({ userId: id, position });

test.each([
  [Position.master, Position.official, [A.makeSubmaster, A.demoteOfficial, A.handOver, A.expel]],
  [Position.submaster, Position.member, [A.makeOfficial, A.expel]],
  [Position.submaster, Position.submaster, []],
  [Position.member, Position.master, [A.impeach]],
])('the actions of position %i on position %i', async (own, other, actions) => {
  const userMap = { [userId]: member(userId, own), 5: member(5, other) };
  await push(player, 'on_guild_data', { guildId: 9, exp: 0, level: 1, userMap });
  expect(actionsOn(member(5, other))).toEqual(actions);
  expect(actionsOn(member(userId, own))).toEqual(own === Position.master ? [] : [A.leave]);
});

test('a refusal to let the player go leaves everything as it was', async () => {
  const userMap = { [userId]: member(userId, Position.member), 5: member(5, Position.master) };
  await push(player, 'on_guild_data', { guildId: 9, exp: 0, level: 1, userMap });
  demo.disturb('game.guildHandler.exitGuildList', { code: 2301, times: 1 });
  MEMBER_ACTIONS[A.leave].run(member(userId, Position.member), () => {});
  expect(Invoke.guildData.getChange()).toBe(Membership.leaving);
  await vi.waitUntil(() => Invoke.guildData.getChange() === Membership.member);
  expect(Invoke.userData.getUserInfo().guildId).toBe(9);
});

test('a donation is rewarded, counts for the guild, and the next one costs more', async () => {
  player.changeUser({ guildGive: 0, guildId: 1001 });
  await heard();
  const screen = await open(`${FOLDER}guildBuildPrefab`, 'TopFullScreen', (node) =>
    node.getComponent<Diza & { setData(tab: number): void }>('guildBuildPrefab')!.setData(1),
  );
  const page = nodeOf(screen, '_build');
  const { exp } = guild();
  expect(nodeOf(page, '_needNum').active).toBe(false);
  press(page, '_btnDonate');
  (await opened('public/prefabs/getItems')).destroy();
  expect(guild().exp).toBeGreaterThan(exp);
  expect(nodeOf(page, '_needNum').$needNum.data).toEqual({ id: 3, num: 50 });
});

test('a closed box tells in front of the title bar what it holds, until another tab is chosen', async () => {
  const bubblePath = 'mainScene/prefabs/pveMobileFortressPrefab/pveMFHurtRewardPrefab';
  await stage(
    `${FOLDER}guildBuildPrefab`,
    `${FOLDER}guildBuildManagePrefab`,
    `${FOLDER}guildBuildItemPrefab`,
    bubblePath,
  );
  const screen = await open(`${FOLDER}guildBuildPrefab`, 'TopFullScreen', (node) =>
    node.getComponent<Diza & { setData(tab: number): void }>('guildBuildPrefab')!.setData(1),
  );
  const bubble = await vi.waitUntil(() => screen.getChildByName('pveMFHurtRewardPrefab'));
  const box = await vi.waitUntil(() => nodeOf(nodeOf(screen, '_build'), '_barActive').getChildByName('4'));
  Invoke.Event.emit(EventKeyEnum.PVEMF_CLOSE_REWARD, { index: 4, obj: box });
  expect([bubble.active, bubble === screen.children.at(-1)]).toEqual([true, true]);
  tap(nodeOf(screen, '_tabs').getChildByName('2')!);
  expect(bubble.active).toBe(false);
});

test('finished interior tasks come first, then open ones, the rarest before others', async () => {
  const now = Invoke.userData.getServerTime();
  const taskMap = {
    a: { taskId: 1, status: 0 },
    b: { taskId: 5, status: 1, finishTime: now + 60_000 },
    c: { taskId: 2, status: 1, finishTime: now - 1 },
    d: { taskId: 6, status: 3 },
    e: { taskId: 4, status: 0 },
  };
  player.changeUser({ guildInteriorData: { taskMap: EMPTIED } });
  player.changeUser({ guildInteriorData: { taskMap } });
  await heard();
  expect(interiorBoard().map(({ taskDynamicId }) => taskDynamicId)).toEqual(['c', 'e', 'a', 'b']);
});

test('a board on which no task is open can be refreshed for nothing from the next day on', async () => {
  const refreshed = vi.spyOn(guildHelper, 'interiorTaskFlush').mockReturnValue();
  const finishTime = Invoke.userData.getServerTime() + 2 * DAY;
  player.changeUser({ guildInteriorData: { taskMap: EMPTIED } });
  player.changeUser({ guildInteriorData: { taskMap: { a: { taskId: 1, status: 1, finishTime } } } });
  await heard();
  await stage(`${FOLDER}guildInteriorPrefab`);
  const board = await open(`${FOLDER}guildInteriorPrefab`);
  press(board, '_btnRefresh');
  expect(refreshed).not.toHaveBeenCalled();
  const tomorrow = Invoke.userData.getServerTime() + DAY;
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(tomorrow);
  // Other news follow that of the day.
  Invoke.Event.emit(PlayerEvent.dayTurned);
  Invoke.Event.emit(PlayerEvent.missed, []);
  expect(nodeOf(board, '_price').active).toBe(false);
  press(board, '_btnRefresh');
  expect(refreshed).toHaveBeenCalledOnce();
});

test('who leaves while the line breaks is told once that he is out', async () => {
  const { guildId } = guild();
  player.changeUser({ guildId });
  await push(player, 'on_guild_data', { guildId, exp: 0, level: 3, userMap: {} });
  const notice = vi.spyOn(asToastPrefab, 'show').mockReturnValue();
  demo.disturb('game.guildHandler.exitGuildList', { delay: 1e9, times: 1 });
  player.session = undefined;
  MEMBER_ACTIONS[A.leave].run(member(userId, Position.member), () => {});
  await vi.waitUntil(() => !player.data.userData.guildId);
  socketClient.disconnect();
  await Invoke.Net.login({ uid: 'tester', gameId: 1 }, true, () => {});
  expect(notice).toHaveBeenCalledOnce();
});
