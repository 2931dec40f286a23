/*
 * Checks when a part of a first-payment gift can be claimed, by writing payments and times into
 * the player's record, and then makes one claim through the demo.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { firstPayHelper } from './firstPayHelper';

await useDemo();
beforeAll(() => login());

const HOUR = 3_600_000;

/** The second gift takes 30 USD and comes in three days. */
test.each([
  ['too little was paid', 2_999, 0, [], false],
  ['the first day', 3_000, 1, [], true],
  ['the second day begins after 24 hours', 3_000, 23, [1], false],
  ['the second day', 3_000, 30, [1], true],
  ['the second day is claimed', 3_000, 30, [1, 2], false],
  ['days that were missed wait', 3_000, 300, [1], true],
])('a gift of several days: %s', (_, payTotalAmount, hours, exchargeArr, isDue) => {
  // Begun days round up: 23 hours give day 1, which is claimed already, 30 hours give day 2, and
  // 300 hours give day 13, cut to the number of parts.
  const time = Invoke.userData.getServerTime() - hours * HOUR;
  Invoke.userData.setUserInfo({ payTotalAmount, fristRechargeData: { 2: { exchargeArr, time } } });
  expect(firstPayHelper.isEnableReceive(2)).toBe(isDue);
});

test('what is claimed arrives, and the next part waits for its day', async () => {
  const done = vi.fn();
  // A time of 0 counts as unset, so getReached gives every part; for the last check to hold, the
  // claim itself has to start the days.
  Invoke.userData.setUserInfo({ payTotalAmount: 32_800, fristRechargeData: { 2: { exchargeArr: [], time: 0 } } });
  firstPayHelper.receiveFristCharge(2, done);
  await vi.waitFor(() => expect(done).toHaveBeenCalled());
  expect(done.mock.calls[0][0]).toEqual([
    { id: 20405, num: 1 },
    { id: 1102, num: 3 },
  ]);
  expect(firstPayHelper.isEnableReceive(2)).toBe(false);
});
