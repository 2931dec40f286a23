import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { battleModes, type PlayedBattle } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { newQueue } from '@/player/EmbattleQueueData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { pveFortRank } from '@/rankings/pveFortRank';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { PvpBattleRecord } from '../records/PvpBattleRecord';
import type { ArenaUserRecord } from './Arena';
import { pvpTopRank } from './ArenaRank';
import { pvpTopRecord } from './ArenaRecord';
import { pvpTopReward } from './ArenaReward';
import { pvpPeakSwitchTeam, pvpPeakSwitchTeamItem } from './pvpPeakSwitchTeam';
import { pvpTopHelper } from './pvpTopHelper';

const RANK = 'mainScene/prefabs/pvpTop/pvpTopRank';
const RECORD = 'mainScene/prefabs/pvpTop/pvpTopRecord';
const REWARD = 'mainScene/prefabs/pvpTopReward/pvpTopReward';
const TEAMS = 'mainScene/prefabs/pvpPeak/pvpPeakSwitchTeam';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

const stateOf = (reward?: { isAchieve: boolean; isReceived: boolean }) =>
  reward?.isAchieve ? 'claim' : reward?.isReceived ? 'claimed' : 'ahead';

test.each<[string, ArenaUserRecord, string]>([
  ['enough battles', { todayTotalCount: 3 }, 'claim'],
  ['too few of them', { todayTotalCount: 2, todayWinCount: 5 }, 'ahead'],
  ['a claimed reward', { todayTotalCount: 3, challengeRewardRecordMap: { 1: { 3: 1 } } }, 'claimed'],
  ['a claim of yesterday', { todayTotalCount: 0, challengeRewardRecordMap: { 1: { 3: 1 } } }, 'ahead'],
  ['a claim for won battles', { todayTotalCount: 3, challengeRewardRecordMap: { 2: { 3: 1 } } }, 'claim'],
])('the reward for three battles after %s', (_, record, state) => {
  vi.spyOn(pvpTopHelper, 'getUserData').mockReturnValue(record);
  expect(stateOf(pvpTopHelper.getDayRewards().find(({ type, num }) => type === 1 && num === 3))).toBe(state);
});

test('others are liked only in the area and season in which the player fights', async () => {
  const ask = vi.spyOn(pveFortRank.prototype, 'setData');
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  await stage(RANK);
  const { $ui } = (await open(RANK)).getComponent(pvpTopRank)!;
  const asked = () => ask.mock.lastCall;
  const choose = (area: number): void => {
    pvpTopHelper.selectArea = area;
    Invoke.Event.emit(EventKeyEnum.pvpTopAreaLook);
  };
  expect(asked()).toEqual([29, { seasonId: 12, arenaAreaIndex: 1, enableZan: true }]);
  tap($ui._btnR);
  expect(toast).toHaveBeenLastCalledWith('5_pvpTop65');
  tap($ui._btnL);
  expect(asked()).toEqual([29, { seasonId: 11, arenaAreaIndex: 0, enableZan: false }]);
  choose(2);
  expect(asked()).toEqual([29, { seasonId: 11, arenaAreaIndex: 1, enableZan: false }]);
  run(0.5);
  tap($ui._btnR);
  expect(asked()).toEqual([29, { seasonId: 12, arenaAreaIndex: 0, enableZan: false }]);
  choose(2);
  expect(asked()?.[1]).toMatchObject({ enableZan: true });
});

test('battles of others are asked for once, when they are looked at; the attacker decides their colour', async () => {
  const request = vi.spyOn(Invoke.Net, 'request');
  await stage(RECORD);
  const { $ui } = (await open(RECORD)).getComponent(pvpTopRecord)!;
  const rows = (list: string) => $ui[list].$ScrollViewE;
  const isWon = (list: string, place: number) =>
    rows(list).getNodeItemByIndex(place)!.getChildByName('_imgBgWin')!.active;
  const filled = async (list: string): Promise<void> => {
    await vi.waitUntil(() => {
      run(0.05);
      return rows(list).getScrollviewDatas().length > 0 && rows(list).getNodeItemByIndex(2);
    });
    // The last row has to show its battle.
    run(0.05);
  };
  await filled('_scrollviewVs');
  const own = rows('_scrollviewVs').getScrollviewDatas<PvpBattleRecord>().slice(0, 3);
  const { userId } = Invoke.userData.getUserInfo();
  expect(own.map((_, place) => isWon('_scrollviewVs', place))).toEqual(
    own.map(({ winTeamId, atkUserInfo }) => (winTeamId === 1) === (atkUserInfo.userId === userId)),
  );
  for (const toggle of ['_toggle2', '_toggle1', '_toggle2']) {
    tap($ui[toggle]);
    run(0.5);
  }
  await filled('_scrollviewHotVs');
  const others = rows('_scrollviewHotVs').getScrollviewDatas<PvpBattleRecord>().slice(0, 3);
  expect(others.map((_, place) => isWon('_scrollviewHotVs', place))).toEqual(
    others.map(({ winTeamId }) => winTeamId === 1),
  );
  expect(request.mock.calls.map(([route]) => route)).toEqual([
    'game.arenaHandler.getBattleList',
    'game.arenaHandler.getHotBattleList',
  ]);
});

test('a dan level that is reached while its reward is in sight can be claimed at once', async () => {
  await stage(REWARD, REWARDS);
  const { $ui } = (await open(REWARD)).getComponent(pvpTopReward)!;
  tap($ui._toggleMain2);
  run(0.3);
  const list = $ui._scrollviewR2.$ScrollViewE;
  const states = () => list.getScrollviewDatas<ReturnType<typeof pvpTopHelper.getDanRewards>[number]>().map(stateOf);
  const claimable = () => states().filter((state) => state === 'claim').length;
  expect(claimable()).toBe(3);
  await push(demo.player('tester'), 'on_user_change', { userArenaData: { danLevel: 9 } });
  run(0.3);
  expect(claimable()).toBe(4);

  const button = (): Node => list.getNodeItemByIndex(states().indexOf('claim'))!.getChildByName('_btnReceive')!;
  tap(button());
  (await opened(REWARDS)).destroy();
  run(0.3);
  expect(claimable()).toBe(3);
});

test.each([
  ['a VIP level that may rise', { vip: 6, bought: 1, open: 10 }, [3, true]],
  ['the highest one', { vip: 10, bought: 1, open: 10 }, [5, false]],
  ['all tickets bought', { vip: 6, bought: 9, open: 10 }, [0, true]],
  ['few for sale', { vip: 6, bought: 1, open: 2 }, [2, false]],
])('tickets for %s', (_, { vip, bought, open: left }, expected) => {
  vi.spyOn(pvpTopHelper, 'getConfig').mockReturnValue([0, 2, 5, 4, 10, 6]);
  vi.spyOn(Invoke.userData, 'getVip').mockReturnValue({ vip, vipExp: 0 });
  vi.spyOn(pvpTopHelper, 'getUserData').mockReturnValue({ todayBuyTicketCount: bought, canBuyTikcetCount: left });
  const { vipLevelBuyCount, isAddVip } = pvpTopHelper.getVipBuyInfo();
  expect([vipLevelBuyCount, isAddVip]).toEqual(expected);
});

test('who has no arena record yet stands at the beginning of the first dan level', () => {
  vi.spyOn(pvpTopHelper, 'getUserData').mockReturnValue({});
  expect(pvpTopHelper.getProgress()).toMatchObject({ main: 0, need: pvpTopHelper.getDan(1)!.need_exp });
});

test('teams stand in their old order again when the server refuses the new one', async () => {
  const teamOf = (unit: string) => ({ ...newQueue(), heroIdAliasList: [unit] });
  const atkAndDefMap = { '37-1': ['h_1', 'h_2', 'h_3'].map(teamOf) };
  await push(demo.player('tester'), 'on_user_change', { commonCountData: { atkAndDefMap } });
  await stage(TEAMS);
  const { $ScrollViewE } = (await open(TEAMS)).getComponent(pvpPeakSwitchTeam)!.$ui._scrollview;
  run(0.1);
  const row = () => $ScrollViewE.getNodeItemByIndex(0)!.getComponent(pvpPeakSwitchTeamItem)!;
  const first = () => row().other!.battleDataList[0].heroIdAliasList[0];
  demo.disturb('game.currencyHandler.setBattleData', { code: 1001, times: 1 });
  tap(row().$ui._btnDown);
  expect(first()).toBe('h_2');
  await vi.waitFor(() => expect(first()).toBe('h_1'));
});

test('tickets cost what was said, and more with each', async () => {
  const { id, num } = pvpTopHelper.getPrice(2);
  expect(num).toBeGreaterThan(2 * pvpTopHelper.getPrice(1).num);
  const owned = Invoke.Bag.getPropertyCount(id);
  await new Promise<void>((done) => pvpTopHelper.buyTicket(2, done));
  expect(owned - Invoke.Bag.getPropertyCount(id)).toBe(num);
});

test.each<[string, ArenaUserRecord, number]>([
  ['a ticket', { freeTicketCount: 1 }, 1],
  ['an opponent for the last ticket', { freeTicketCount: 0, matchUser: { userId: 7 } }, 1],
  ['neither', { freeTicketCount: 0, matchUser: null }, 0],
])('the arena calls with %s', (_, record, count) => {
  vi.spyOn(pvpTopHelper, 'getUserData').mockReturnValue(record);
  expect(ReminderProxy.getReminderCount(Red.pvpTopMatch)).toBe(count);
});

test('a matched opponent is fought, which changes points and takes the ticket', async () => {
  const tickets = pvpTopHelper.getTickets();
  await new Promise<void>((done, failed) => pvpTopHelper.matching(done, failed));
  expect([pvpTopHelper.isExistMatchUser(), pvpTopHelper.getTickets()]).toEqual([true, tickets - 1]);
  const { start, end } = battleModes[BATTLE_SCENE.PVP_TOP]!;
  const { exp } = pvpTopHelper.getUserData();
  start!({} as CurEmbattleParam, () => expect.unreachable());
  const settled = vi.fn();
  end!({ mapId: '23' } as PlayedBattle, settled, () => expect.unreachable());
  await vi.waitUntil(() => settled.mock.calls.length > 0);
  expect([pvpTopHelper.isExistMatchUser(), pvpTopHelper.getUserData().exp === exp]).toEqual([false, false]);
});
