/*
 * Checks which title stands for each group, which ones count as new and how many days are left,
 * against a fixed clock.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { routeUserData } from '@/net/loginData';
import '@/player/userData';
import { useTables } from '@/testing/tables';
import { daysLeft, honourList, newHonours } from './honourHelper';

const NOW = 1_000_000_000;
const HOUR = 3_600_000;

beforeEach(() => {
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(NOW);
  const title = (id: number, group: number, time = 0) => ({ id, group, time, is_show: 1 });
  useTables({ honorConfig: [title(1, 2), title(2, 2, 7), title(3, 2, 7), title(4, 1), title(5, 1), title(6, 3)] });
  // Title 2 runs for 20 more hours, 3 ran out a millisecond ago and 6 is held for ever.
  Invoke.userData.userInfo = { userId: 1, titleMap: { 2: NOW + 20 * HOUR, 3: NOW - 1, 6: 0 } };
});

test('a group shows its best valid title, or the first that can be earned; new ones lead', () => {
  routeUserData({ titleMap: { 6: 0, 3: NOW - 1 } }, true);
  // 6 leads as new; in group 2 only title 2 is still valid; neither 4 nor 5 is held, so the lower
  // id stands for group 1.
  expect(honourList().map(({ row, isValid, isNew }) => [row.id, isValid, isNew])).toEqual([
    [6, true, true],
    [2, true, false],
    [4, false, false],
  ]);
  expect(newHonours()).toEqual(['6']);
});

test('only titles that are held for a time run out', () => {
  const left = [2, 3, 6].map((id) => daysLeft(Invoke.Config.getRowInfo('honorConfig', 'id', id)!));
  expect(left).toEqual([20 / 24, undefined, undefined]);
});
