import { standing } from '@demo/duel';
import { useDemo, watchDuel } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { exact } from '@/core/exact';
import { Invoke } from '@/core/services';
import { MINUTE } from '@/core/TimeTool';
import type { Written } from '@/core/written';
import { type Node, tap } from '@/engine';
import { DELETED } from '@/net/mergeData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { DuelTimes } from './DuelTimes';
import { pvpDuelHelper as helper } from './pvpDuelHelper';
import type { BetRecord } from './records';

const FOLDER = 'mainScene/prefabs/';
const DUEL = `${FOLDER}pvpDuel/pvpDuel`;
const SCHEDULE = `${FOLDER}pvpDuelSchedule/pvpDuelSchedule`;
const LIVE = `${FOLDER}pvpDuelInteract/`;

await useDemo();
beforeAll(async () => {
  watchDuel();
  await login();
  await stage(
    ...[DUEL, SCHEDULE, `${LIVE}pvpDuelInteract`, `${LIVE}pvpDuelInteractBet`, `${LIVE}pvpDuelInteractPlayer`],
    ...[`${LIVE}pvpDuelInteractEncourage`, `${FOLDER}pvpDuelPalace/pvpDuelPalacePrefab`, 'public/prefabs/getItems'],
  );
});

const find = (root: Node, name: string): Node => root.findDescendant(name)!;

test('a spectator backs one duellist once, and cheers', async () => {
  const match = await open(DUEL, 'TopFullScreen');
  await vi.waitUntil(() => find(match, '_btnSupportL'));
  run(0.3);
  const coins = helper.getGussCoin1();
  tap(find(match, '_btnSupportL'));
  const bet = await opened(`${LIVE}pvpDuelInteractBet`);
  tap(find(bet, '_btnAdd'));
  tap(find(bet, '_btnBet'));
  await vi.waitUntil(() => !bet.isValid);
  expect([coins - helper.getGussCoin1(), helper.getGussBetCoin1()]).toEqual([20, 20]);
  expect(find(match, '_btnSupportR').$Button.interactable).toBe(false);
  const words = ['_btnSupportL', '_btnSupportR'].map((side) => find(find(match, side), 'label').$Label.string);
  expect(words).toEqual(['已支持', '支持']);

  const { encourageCount = 0, userAEncourageLayer = 0 } = helper.getGussInfo()!;
  tap(find(match, '_btnHelp'));
  const players = await opened(`${LIVE}pvpDuelInteractPlayer`);
  await vi.waitUntil(() => {
    run(0.1);
    return find(players, '_btnEncourage');
  });
  tap(find(players, '_btnEncourage'));
  tap(find(await opened(`${LIVE}pvpDuelInteractEncourage`), '_btnEncourage'));
  await vi.waitUntil(() => helper.getGussInfo()!.encourageCount === encourageCount - 1);
  expect(helper.getGussInfo()!.userAEncourageLayer).toBe(userAEncourageLayer + 1);
});

test('a bet is settled once the battle was fought', async () => {
  // The battle takes four minutes from when bets end.
  const fought = standing().endTime + 5 * MINUTE;
  vi.spyOn(Date, 'now').mockReturnValue(fought);
  await new Promise<void>((done) => helper.requestGussInfo(done));
  const records = await new Promise<BetRecord[]>((done) =>
    helper.gussBattleRecord(({ gussRecordArr = [] }) => done(gussRecordArr)),
  );
  vi.restoreAllMocks();
  const { winTeamId, battleUuid, userA, oddsA = 0 } = helper.getGussInfo()!;
  expect(battleUuid).toBeTruthy();
  const won = winTeamId === 1 ? Math.floor(exact(20 * oddsA)) : 0;
  expect(records).toMatchObject([{ supportUserId: userA!.userId, winTeamIdArr: [winTeamId], getCoin: won }]);
});

test('members of the palace call from outside, and are admired until nothing is left', async () => {
  expect(ReminderProxy.getReminderCount(Red.pvpDuelPalace)).toBe(1);
  const palace = await open(`${FOLDER}pvpDuelPalace/pvpDuelPalacePrefab`, 'TopFullScreen');
  const first = helper.getPalaceMembers()[0];
  expect(helper.getPalaceCount(first)).toBe(1);
  tap(find(palace, '_reverre'));
  await vi.waitUntil(() => helper.getPalaceCount(helper.getPalaceMembers()[0]) === 0);
  expect(helper.getPalaceMembers()[0].popularityCount).toBe(first.popularityCount);

  const gameId = Invoke.userData.getGameId();
  helper.on_arena_level_palace_change({ palaceUserMap: { [gameId]: { [first.userId]: DELETED as never } } });
  expect(find(palace, '_pageview').$PageView.pageCount).toBe(helper.getPalaceMembers().length);
  palace.destroy();
});

test('spectators see the battle as soon as it was fought; a new pair begins without its result', () => {
  const told = vi.fn();
  const played = vi.spyOn(BattleRecordMgr, 'playBattleVideo').mockReturnValue();
  Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, told);
  helper.on_arena_level_battle_result_change({ winTeamId: 2, battleUuid: 'b1' });
  helper.on_arena_level_battle_change({ userA: helper.getGussInfo()!.userA });
  const { userB, winTeamId, battleUuid, userBBattleDataArr } = helper.getGussInfo()!;
  expect([userB, winTeamId, battleUuid, userBBattleDataArr]).toEqual([null, undefined, undefined, []]);
  expect(played.mock.lastCall![0]).toBe('b1');
  expect(told.mock.calls.map(([push]) => push)).toEqual([
    'on_arena_level_battle_result_change',
    'on_arena_level_battle_change',
  ]);
});

test('whoever opens the match after its battle sees the units of the loser in grey', async () => {
  await new Promise<void>((done) => helper.requestGussInfo(done));
  helper.on_arena_level_battle_result_change({ winTeamId: 1 });
  const page = await open(`${LIVE}pvpDuelInteract`);
  run(0.1);
  const isGray = (side: string): boolean => find(find(find(page, side), 'hero_5'), '_icon').$Sprite.grayscale;
  expect([isGray('_layoutL'), isGray('_layoutR')]).toEqual([false, true]);
  page.destroy();
});

test('the open bracket is asked for again with each step of the matches', async () => {
  const schedule = await open(SCHEDULE);
  const ask = vi.spyOn(helper, 'requestMatchGroupList');
  helper.on_arena_level_status_change({ status: 0 });
  expect(ask).toHaveBeenCalledOnce();
  ask.mockRestore();
  schedule.destroy();
});

// Fights begin on Monday with the reset, and a wave takes ten minutes.
test.each([
  [0, false],
  [1, true],
  [540_000, false],
  [600_000, false],
  [600_001, true],
  [4_800_000, false],
])('%d ms into the duel bets are open: %s', (passed, isOpen) => {
  useTables({
    public: [{ name: 'refreshTimeDelay', value: [5] }],
    arena_level_config: [
      { name: 'start_time', value: [1, 0, 0] },
      { name: 'fighting_time', value: [1, 0, 0] },
      { name: 'fighting_course', value: [3, 3, 2] },
      { name: 'course_time', value: [600] },
    ],
  });
  const times = DuelTimes.getMatchTimeInfo();
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(times.match256Time0 + passed);
  expect(DuelTimes.isInteractByMatchTimeInfo(times)).toBe(isOpen);
  vi.restoreAllMocks();
});

test('testers can have another bracket shown', async () => {
  vi.spyOn(AppConst, 'isTestLAN').mockReturnValue(true);
  const [userA, userB] = ['Ada', 'Ben'].map((name, i) => ({ userId: i + 1, nickname: name as Written, gameId: 1 }));
  globalThis.duel_waveInfo = { 1: { 0: { userA, userB, winTeamId: 2 } } };
  const schedule = await open(SCHEDULE);
  run(0.6);
  const nameAt = (seat: string): string => find(find(schedule, `_head_wave_${seat}`), '_labNick').$Label.string;
  expect(['1_0_0', '1_0_1', '2_0_0'].map(nameAt)).toEqual(['Ada', 'Ben', 'Ben']);
  globalThis.duel_waveInfo = undefined;
});
