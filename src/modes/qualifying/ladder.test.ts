import { expect, it } from 'vitest';
import type { Written } from '@/core/written';
import { firstInSight, ladderRows } from './ladder';
import type { LadderEntry, MatchedUser } from './pvpQualifyingHelper';

const player = (userId: number, rank: number) => {
  return { userId, rank, nickname: `${userId}` as Written, flag: '1', level: 9, gameId: 1 };
};
const entry = (userId: number, rank: number): LadderEntry => ({ ...player(userId, rank), integral2: 10 });
const match = (userId: number, rank: number): MatchedUser => ({ ...player(userId, rank), combat: 20 });
const self = { ...player(1, 5), combat: 30 };
const shown = (rows: ReturnType<typeof ladderRows>) => rows.map(({ userId, rank, combat }) => [userId, rank, combat]);

it('shows the player and the matched opponents once, where they stand now', () => {
  const entries = [entry(2, 1), entry(3, 4), entry(4, 5), entry(1, 9)];
  const rows = ladderRows(entries, [match(3, 6), match(5, 3)], self);
  expect(shown(rows)).toEqual([
    [3, 6, 20],
    [1, 5, 30],
    [5, 3, 20],
    [2, 1, 10],
  ]);
  expect(firstInSight(rows, 1)).toBe(0);
  expect(firstInSight(ladderRows([...entries, entry(6, 8)], [match(5, 3)], self), 1)).toBe(1);
});

it('shows other groups as they are', () => {
  expect(shown(ladderRows([entry(2, 1), entry(1, 9)], [], null))).toEqual([
    [1, 9, 10],
    [2, 1, 10],
  ]);
});
