import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { useTables } from '@/testing/tables';
import { WISHTYPE, wishingHelper } from './wishingHelper';

const { normal } = WISHTYPE;

/** A ring with prizes of such limits, of which some were hit. */
function ring(...prizes: (readonly [limit: number, hits?: number])[]): void {
  useTables({ wishingPool: prizes.map(([pool_limit], i) => ({ id: 100 + i, pool_limit, pool_item: [] })) });
  const poolMap = Object.fromEntries(prizes.map(([, hitNum = 0], i) => [100 + i, { id: 100 + i, hitNum }]));
  Invoke.userData.getUserInfo().wishingData = { [normal]: { poolMap, lotteryPoint: 50, exchangeMap: { 20: 1 } } };
}

test.each([
  [13, [[5, 2], [0], [3, 3]]],
  [4, [[6, 2]]],
  [0, []],
] as const)('%i draws are left', (left, prizes) => {
  ring(...prizes);
  expect(wishingHelper.getDrawsLeft(normal)).toBe(left);
});

test('the pointer stops where the ring shows the prize', () => {
  ring([0], [0], [0]);
  expect([102, 100].map((id) => wishingHelper.getEndId(normal, id))).toEqual([2, 0]);
});

test.each([
  [20, false],
  [50, true],
  [51, false],
])('the reward for %i points can be claimed: %s', (need, isClaimable) => {
  ring();
  expect(wishingHelper.isClaimable(normal, { need, reward: [] })).toBe(isClaimable);
});
