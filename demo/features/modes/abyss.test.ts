import { afterEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { routes, World } from '../../world';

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
