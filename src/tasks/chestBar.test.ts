import { expect, test } from 'vitest';
import { chestBar } from './chestBar';

test.each([
  // The rail through three chests begins at the first and ends at the last.
  [0, 20, 0],
  [0, 25, 0.5],
  [1, 30, 0],
  [1, 45, 0.75],
  [1, 50, 1],
  [2, 55, 0.5],
  [2, 99, 1],
])('the piece at chest %i is, with %i points, filled to %d', (index, points, filled) => {
  expect(chestBar([20, 40, 60], index, points)).toBe(filled);
});

test('a single chest has no rail', () => {
  expect(chestBar([20], 0, 0)).toBe(0);
});
