/*
 * Checks `TimeTool` and the activity helpers of `Util` against a substitute `userData` whose clock
 * the tests set through `now`. The server's calendar runs at +08:00, while the refresh calendar
 * runs five hours behind it, so that its midnight falls on the server's 05:00.
 */
import { beforeEach, expect, test } from 'vitest';
import { ServerMoment } from '@/core/ServerMoment';
import { provide } from '@/core/services';
import type { UserData } from '@/player/userData';
import { TimeTool } from './TimeTool';
import { getActivityOpenDay, getActivityTime, ifCompare } from './Util';

const SERVER_OFFSET = 8 * 60;
const REFRESH_OFFSET = 3 * 60; // refreshes at 05:00

/**
 * Read by the getters at each call, so a test can move the time without providing the service
 * again.
 */
let now = 0;
const server = (time: string) => Date.parse(`${time}:00+08:00`);

beforeEach(() => {
  const clock: Partial<UserData> = {
    getServerTime: () => now,
    getServerMoment: () => new ServerMoment(now, SERVER_OFFSET),
    getServerRefreshMoment: () => new ServerMoment(now, REFRESH_OFFSET),
    getServerRefreshMomentBy: (ms) => new ServerMoment(ms, REFRESH_OFFSET),
    getActivityTime: (time) => {
      const [year, month, day, hour, minute] = time!;
      // Months count from 1 in the array but from 0 in `Date.UTC`. The fields are read on the
      // refresh clock: 04:00 there is 09:00 on the server.
      return Date.UTC(year, month - 1, day, hour, minute) - REFRESH_OFFSET * 60_000;
    },
  };
  provide('userData', () => clock as UserData);
});

test.each([
  // A Tuesday, just before and at its refresh
  ['2024-03-12T04:59', '2024-03-11T05:00', '2024-03-11T05:00', '2024-03-01T05:00'],
  ['2024-03-12T05:00', '2024-03-12T05:00', '2024-03-11T05:00', '2024-03-01T05:00'],
  // A Monday night, still in the old week
  ['2024-03-11T03:00', '2024-03-10T05:00', '2024-03-04T05:00', '2024-03-01T05:00'],
  // The first of a month, still in the old year
  ['2024-01-01T04:00', '2023-12-31T05:00', '2023-12-25T05:00', '2023-12-01T05:00'],
])('at %s the refresh day, week and month began at %s, %s and %s', (time, day, week, month) => {
  now = server(time);
  expect(TimeTool.getLastDayServerRefreshTime()).toBe(server(day));
  expect(TimeTool.getNextDayServerRefreshTime()).toBe(server(day) + 86_400_000);
  expect(TimeTool.getLastWeekServerRefreshTime()).toBe(server(week));
  expect(TimeTool.getLastMonthServerRefreshTime()).toBe(server(month));
  // Seen at the refresh offset, the next month must open on its first day.
  expect(new ServerMoment(TimeTool.getNextMonthServerRefreshTime(), REFRESH_OFFSET).date()).toBe(1);
});

// 06:00 on the 11th and 04:00 on the 12th lie between the same two refreshes but on different
// dates.
test('the refresh day and the calendar day of the server differ until the refresh', () => {
  now = server('2024-03-12T04:00');
  const yesterday = server('2024-03-11T06:00');
  expect([TimeTool.isSameDayByRefresh(yesterday), TimeTool.isSameDay(yesterday)]).toEqual([true, false]);
  const later = server('2024-03-12T06:00');
  expect([TimeTool.isSameDayByRefresh(later), TimeTool.isSameDay(later)]).toEqual([false, true]);
});

// Days change at 05:00, not at the start hour: 04:00 on the 13th still belongs to day 1.
test.each([
  ['2024-03-12T04:59', 0],
  ['2024-03-12T10:00', 1],
  ['2024-03-13T04:00', 1],
  ['2024-03-13T05:00', 2],
])('at %s an activity that starts on the 12th has its day %i', (time, day) => {
  now = server(time);
  expect(getActivityOpenDay([2024, 3, 12, 4, 0])).toBe(day);
});

// The argument is in seconds. A time in the future counts as 0 minutes, and exactly 86,400 s still
// reads as 24 hours.
test.each([
  [59 * 60, '1_tactics_10035', 59],
  [-5, '1_tactics_10035', 0],
  [86_400, '1_tactics_10036', 24],
  [25 * 3600, '1_tactics_10037', 1],
])('%i s ago reads %s with %i', (ago, key, count) => {
  now = server('2024-03-12T10:00');
  expect(TimeTool.passTime(now / 1000 - ago)).toEqual([key, count]);
});

test('clock formats', () => {
  // Hours run past 24 here, whereas `getStrHHmmss1` below takes seconds and leaves the full day
  // out.
  expect(TimeTool.getStrHHmmss(90_061_000)).toBe('25:01:01');
  expect(TimeTool.getStrHHmmss(-1)).toBe('00:00:00');
  expect(TimeTool.getStrmmss(6_000_000)).toBe('100:00');
  expect(TimeTool.getStrmmssSS(65_432)).toBe('01:05.43');
  expect(TimeTool.getStrHHmmss1(90_061)).toBe('  01:01:01');
});

// One millisecond above a day picks the first key; exactly a day or exactly an hour falls to the
// next one. 125,000 ms are 2 minutes and 5 seconds.
test.each([
  [86_400_001, '4_WARORDER18', ['1', '0']],
  [86_400_000, '4_WARORDER19', ['0', '0']],
  [3_600_000, '4_WARORDER20', ['0', '0']],
  [125_000, '4_WARORDER20', ['2', '5']],
  [-5000, '4_WARORDER20', ['0', '0']],
])('%i ms left', (left, str, params) => {
  expect(getActivityTime(left)).toEqual({ str, params });
});

// Values are compared by type as well, and key names count even where both values are undefined.
test.each([
  [{ a: 1 }, { a: 1 }, true],
  [{ a: 1 }, { a: '1' }, false],
  [{ a: undefined }, { b: undefined }, false],
  [{}, {}, true],
  [null, {}, false],
])('%j and %j hold the same: %s', (a, b, same) => {
  expect(ifCompare(a, b)).toBe(same);
});
