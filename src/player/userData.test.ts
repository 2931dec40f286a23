/*
 * Checks the player data store behind `Invoke.userData`: the server's clock and the times reckoned
 * from it, the level bar, the combat totals, and what a change to the player record raises and
 * keeps. The store is one object for all tests, so its record is emptied before each one, and the
 * server's time is set to the same noon. The tables used there let a day begin at 05:00, which is
 * what most expected times turn on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import '@/units/data/heroData';
import { DELETED } from '@/net/mergeData';
import { openServerTimes } from '@/net/openServer';
import { useTables } from '@/testing/tables';
import './userData';

const server = (time: string) => Date.parse(`${time}:00+08:00`);
const { userData } = Invoke;

beforeEach(() => {
  // The device's clock is frozen before the server's time is set, because that time runs on with
  // it.
  vi.useFakeTimers({ now: 0 });
  userData.clearUserInfo();
  userData.setServerTime(server('2024-05-10T12:00'), 480);
  useTables({
    public: [
      { name: 'refreshTimeDelay', value: [5] },
      { name: 'limit_reset_ms', value: [20405] },
      { name: 'limit_reset_ms_startTime', value: [2024, 5, 9] },
      { name: 'limit_reset_ms_endTime', value: [2024, 5, 11] },
    ],
    playerlv: [5, 6, 7, 8].map((lv) => ({ lv, expmax: lv * 100 })),
    driver: [{ id: 9, score: 40 }],
  });
});
afterEach(() => void vi.useRealTimers());

test('its clock runs on from what the server said', () => {
  vi.advanceTimersByTime(90 * 60_000);
  expect(userData.getServerMoment().format('MM-DD HH:mm')).toBe('05-10 13:30');
  expect(userData.getServerRefreshMoment().format('MM-DD HH:mm')).toBe('05-10 08:30');
});

test.each([
  [[3, 0, 0], '2024-05-03T05:00'], // the server opened in the night before the first
  [[3, 0, 0, 0], '2024-05-08T05:00'],
  [[2024, 5, 1, 0, 0], '2024-05-01T05:00'],
  [[2024, 5, 1, 20, 30], '2024-05-02T01:30'],
])('the configured time %j is %s', (time, moment) => {
  userData.setGameId(1);
  // One minute before 05:00 is still the refresh day before, so [3, 0, 0] lands two days after
  // that day's start. The role below is created at 05:00 sharp, which already belongs to the new
  // day.
  openServerTimes.set(1, server('2024-05-02T04:59'));
  userData.userInfo.createTime = server('2024-05-06T05:00');
  expect(userData.getActivityTime(time)).toBe(server(moment));
});

test.each([
  [[0, 0, 0], '2024-05-09T05:00'],
  [[0, 21, 30], '2024-05-10T02:30'],
  [[0, 1, 2, 60], '2024-05-09T06:03'],
  [[0], '2024-05-09T23:00'],
])('%j after the reset is %s', (time, moment) => {
  // 04:00 belongs to the day that began at 05:00 the day before. The rest is added to that start:
  // [0, 1, 2, 60] is 05:00 plus 1 hour, 2 minutes and 60 seconds, so 06:03.
  const result = userData.getServerRefreshMomentByArr(server('2024-05-10T04:00'), time);
  expect(result.valueOf()).toBe(server(moment));
});

test('units are reset for free strictly within the configured days', () => {
  const isFree = (time: string, unit = 20405) => {
    userData.setServerTime(server(time));
    return userData.isFindFreeResetHero(unit);
  };
  // Both ends are exclusive, so 05:00 sharp is refused on the first day and on the last.
  expect(isFree('2024-05-09T05:00')).toBe(false);
  expect(isFree('2024-05-09T05:01')).toBe(true);
  expect(isFree('2024-05-11T05:00')).toBe(false);
  expect(isFree('2024-05-10T05:01', 1)).toBe(false);
});

test('the level bar moves level by level', () => {
  Object.assign(userData.userInfo, { level: 7, levelExp: 50 });
  // Level 5 takes 500 here: 100 of them fill 0.2 of the bar and 400 are still to come. Level 6 is
  // passed whole, and level 7 holds 50 of 700.
  const { upgradeList } = userData.getUpgradeInfoByLastLevel(5, 100);
  expect(upgradeList.map((step) => [step.levelAddExp, step.progressStart, step.progressEnd])).toEqual([
    [400, 0.2, 1],
    [600, 0, 1],
    [50, 0, 50 / 700],
  ]);
  expect(userData.getUpgradeInfoByLastLevel(8, 0).upgradeList).toEqual([]);
});

test('a mounted driver counts besides its unit, a unit whose trial is over no more', () => {
  const unit = { combat: 100.7, race: 1, driverIdAlias: '' };
  Invoke.bagData.mergeBagData({
    heroMap: { h_1: unit, h_2: { ...unit, driverIdAlias: 'd_1' }, h_3: { ...unit, race: 2 } } as never,
    driverMap: { d_1: { id: 9, idAlias: 'd_1', level: 1, num: 1, heroIdAlias: '' } },
  });
  const lent = { hero: { ...unit, idAlias: 'h_lent' } as never, endTime: 9, battles: {} };
  userData.userInfo.rentHeroData = { h_lent: lent };
  userData.userInfo.commonCountData = {
    atkAndDefMap: {
      '1-1': [{ heroIdAliasList: ['h_1', null, 'h_2'] }, null, { heroIdAliasList: ['', 'h_gone', 'h_lent'] }],
    },
  };
  // Only units in the line-up count: 100.7 each for h_1 and h_2 plus 40 for the driver of h_2 make
  // 241.4, given as a whole number. The trial of h_lent ended long before the server's time, and
  // h_gone isn't held.
  expect(userData.getPlayerTotalCombat()).toBe(241);
  expect(userData.getCampCombatMapHeros()).toEqual({ 1: 201.4, 2: 100.7 });
});

/** The events that a change raises, in their order. */
function eventsOf(change: () => void): string[] {
  const emit = vi.spyOn(EventManager.Event, 'emit');
  change();
  const names = emit.mock.calls.map(([name]) => name);
  emit.mockRestore();
  return names;
}

test.each([
  [{ level: 0 }, []],
  [{ level: 5 }, []],
  [{ level: 6 }, ['progress_user_level']],
  [{ levelExp: 6 }, []],
  [{ vip: 0 }, ['progress_vip_level']],
])('after the change %j others hear %j', (delta, events) => {
  // The record is empty at this point, so both values count as changed. Later, level 0 is taken
  // for no level at all, while VIP 0 is a real value and is heard.
  const atLogin = eventsOf(() => userData.setUserInfo({ level: 5, vip: 2 }, false));
  expect(atLogin).toEqual(['progress_user_level', 'progress_vip_level']);
  expect(eventsOf(() => userData.setUserInfo(delta))).toEqual(events);
});

test('remembers the first level', () => {
  userData.setUserInfo({ userId: 7, level: 5 }, false);
  userData.setUserInfo({ level: 6 });
  expect(userData.userInfo.originalLevel).toBe(5);
});

test('extra skills are replaced, not merged', () => {
  userData.setUserInfo({ exSkillData: { exMap: { h_1: { 1: { a: 1 }, 2: { a: 1 } } } } }, false);
  userData.setUserInfo({ exSkillData: { exMap: { h_1: { 1: { b: 2 } } } } });
  // What was held of skill 1 is dropped before the merge, so `a` is gone; skill 2 isn't named in
  // the change and stays.
  expect(userData.userInfo.exSkillData).toEqual({ exMap: { h_1: { 1: { b: 2 }, 2: { a: 1 } } } });
  userData.setUserInfo({ exSkillData: { exMap: { h_1: { 1: DELETED } } } } as never);
  expect(userData.userInfo.exSkillData!.exMap).toEqual({ h_1: { 2: { a: 1 } } });
});
