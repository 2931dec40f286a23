import { afterEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { DAY } from '../../durations';
import { routes, turnDay, World } from '../../world';
import { startBattle } from './abyss';

afterEach(() => void vi.useRealTimers());

test.each([
  ['open to all', 0, 3],
  ['closed', 1, 1],
])('a team that is %s fills accordingly', (_is, joinType, members) => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] });
  const player = new World().player('demo');
  void answer(routes.get('game.abyssHandler.createTeam')!, player, { difficulty: 1, joinType, remark: '' });
  vi.advanceTimersByTime(60_000);
  const team = Object.values(player.data.abyssBattleData.teamMap!).find((one) => one.leaderUserId === player.userId)!;
  expect(team.battleUserIdArr).toHaveLength(members);
});

test('whoever is recruited has no application left, with which to get in again', () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] });
  const player = new World().player('demo');
  const ask = (route: string, args: Record<string, unknown>) =>
    answer(routes.get(`game.abyssHandler.${route}`)!, player, args);
  void ask('createTeam', { difficulty: 1, joinType: 1, remark: '' });
  vi.advanceTimersByTime(60_000);
  const waiting = () => Object.keys(player.data.abyssBattleData.applyUserMap![player.userId]);
  const [first] = waiting();
  void ask('recruitUser', { recruitUserId: Number(first) });
  expect(waiting()).not.toContain(first);
});

test('who has stayed in a team overnight spends a reward on the first battle', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const ask = (route: string, args: Record<string, unknown>) =>
    answer(routes.get(`game.abyssHandler.${route}`)!, player, args);
  void ask('createTeam', { difficulty: 1, joinType: 1, remark: '' });
  void ask('changeUseReward', { bUseRewardCount: false });
  vi.setSystemTime(Date.now() + DAY);
  turnDay(player);
  const teams = Object.values(player.data.abyssBattleData.teamMap!);
  expect(teams.find(({ userMap }) => player.userId in userMap)!.userMap[player.userId].bUseRewardCount).toBe(true);
});

test('who keeps his rewards for harder floors isn’t signed up for one after the next battle', () => {
  const player = new World().player('demo');
  const ask = (route: string, args: object) => answer(routes.get(`game.abyssHandler.${route}`)!, player, { ...args });
  void ask('joinTeam', { teamIncId: 1 });
  void ask('changeUseReward', { bUseRewardCount: false });
  startBattle(player);
  void ask('battleEnd', { uuid: '', mapId: '33_1_1' });
  expect(player.data.abyssBattleData.teamMap![1].userMap[player.userId].bUseRewardCount).toBe(false);
});

test('the log of a team tells nothing of another one', () => {
  const player = new World().player('demo');
  const ask = (route: string, args: Record<string, unknown> = {}) =>
    answer(routes.get(`game.abyssHandler.${route}`)!, player, args);
  void ask('joinTeam', { teamIncId: 1 });
  void ask('exitTeam');
  void ask('joinTeam', { teamIncId: 4 });
  const { nickname } = player.data.userData;
  expect(ask('getTeamLog')).toEqual({ logMap: { 0: { type: 1, nickname, timeStamp: expect.any(Number) } } });
});
