/*
 * Checks how clauses of star conditions are judged and how they become wishes for a line-up. A
 * small condition table takes the place of the real one, so the ids in the cases refer to the rows
 * below.
 */
import { expect, test } from 'vitest';
import { useTables } from '@/testing/tables';
import { pveConStarHelper as stars } from './pveConStarHelper';

const conditions: Record<number, readonly (number | string)[]> = {
  1: [3, '>=', 5000, 0],
  2: [5, '>=', 2, 3],
  3: [5, '<=', 2, 1, 6, '>=', 4, 2],
  4: [1, '<=', 8, 0, 3, '==', 10_000, 0],
  5: [7, '==', 1, 1, 0, '==', 1, 1],
  6: [5, '<', 2, 3, 3, '>='],
};
useTables({ fb_cracks_condition: Object.entries(conditions).map(([id, condition]) => ({ id, condition, desc: '' })) });

// In 'every clause counts', one unit of race 2 keeps the cap of 1, but one of job 4 misses the
// wanted 2, so the whole condition fails.
test.each([
  ['half is enough', 1, { 3: 0.5 }, true],
  ['less than half is not', 1, { 3: 0.49 }, false],
  ['three units of the race', 2, { 5: { 2: 3 } }, true],
  ['none of the race', 2, {}, false],
  ['every clause counts', 3, { 5: { 2: 1 }, 6: { 4: 1 } }, false],
  ['and so they do here', 3, { 6: { 4: 2 } }, true],
  ['kinds that nobody knows', 5, {}, true],
  ['a condition that nobody knows', 99, {}, true],
] as const)('%s', (_what, id, progress, isMet) => {
  expect(stars.isReachCondition(id, progress)).toBe(isMet);
});

test('what only a battle can tell is left out before it', () => {
  expect([stars.isReachCondition(4, { 1: 9, 3: 1 }), stars.isSkipBattle(4, { 1: 9, 3: 1 })]).toEqual([false, true]);
});

// Condition 6 asks for fewer than 3 of race 2, which becomes a cap of 2; id 99 has no row and adds
// nothing.
test('line-ups look for what all conditions of the level ask', () => {
  expect(stars.getPriorities([2, 3, 6, 99])).toEqual({
    race_priority: [2, 3],
    race_max_priority: [2, 1, 2, 2],
    job_priority: [4, 2],
    job_max_priority: [],
  });
});
