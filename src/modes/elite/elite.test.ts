import { expect, it, test } from 'vitest';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { openServerTimes } from '@/net/openServer';
import { useTables } from '@/testing/tables';
import { EliteTimes } from './EliteTimes';
import { pvpEliteHelper } from './pvpEliteHelper';
import { asPercent } from './pvpEliteInteract';
import { eliteTaskOrder } from './pvpEliteTask';

const UTC_PLUS_8 = 480;

/** The championship is played from day 8 of a server on; the daily reset comes at five. */
function atServer(time: string, starts: number[][], openDay = 10): void {
  useTables({
    public: [{ name: 'refreshTimeDelay', value: [5] }],
    pveEliteConfig: [
      { id: 'pveElite_serverDay', value: [7] },
      { id: 'pveElite_serverDay_cross', value: [30] },
      { id: 'pveElite_dayTime', value: starts },
      { id: 'pveElite_dayTime_end', value: starts.map(([day, hour]) => [day, hour + 2, 0, 0]) },
    ],
  });
  Invoke.userData.setServerTime(at(time), UTC_PLUS_8);
  openServerTimes.set(Invoke.userData.getGameId(), at(time) - (openDay - 1) * DAY);
}

const at = (time: string): number => Date.parse(`${time}+08:00`);
const SATURDAYS = [[6, 20, 0, 0]];

test('a championship day lasts until the next one, also over the end of the week', () => {
  atServer('2025-03-09T10:00:00', SATURDAYS);
  expect(EliteTimes.getEliteTimeInfo()).toEqual({
    startTime: at('2025-03-08T00:00:00'),
    matchStartTime: at('2025-03-08T20:00:00'),
    matchEndTime: at('2025-03-08T22:00:00'),
    nextStartTime: at('2025-03-15T00:00:00'),
    nextMatchStartTime: at('2025-03-15T20:00:00'),
    nextMatchEndTime: at('2025-03-15T22:00:00'),
  });
  expect(EliteTimes.getEliteMatchTimeInfo()?.startTime).toBe(at('2025-03-08T20:00:00'));
  atServer('2025-03-10T10:00:00', SATURDAYS);
  expect(EliteTimes.getEliteMatchTimeInfo()?.startTime).toBe(at('2025-03-15T20:00:00'));
});

it.each([
  ['2025-03-08T19:59:59', 10, [true, false]],
  ['2025-03-08T20:00:00', 10, [true, true]],
  ['2025-03-08T22:00:01', 10, [true, false]],
  ['2025-03-09T20:30:00', 10, [false, false]],
  ['2025-03-08T20:30:00', 7, [false, false]],
  ['2025-03-08T20:30:00', 8, [true, true]],
])('at %s on day %i of a server it is a championship day, and on: %j', (time, openDay, expected) => {
  atServer(time, SATURDAYS, openDay);
  expect([EliteTimes.isAcitvityDay(), EliteTimes.isAcitvityTime()]).toEqual(expected);
});

it.each([
  [{ status: 2, round: 3, wave: 4 }, '5_pvpElite702', ['8']],
  [{ status: 0, round: 1, wave: 3 }, '5_pvpElite701', ['3']],
  [{ status: 1, round: 3, wave: 2 }, '5_pvpElite705', []],
  [{ status: -1, round: 3, wave: 3 }, '5_pvpElite700', []],
  [{}, '5_pvpElite700', []],
])('names the stage %j', (stageNow, string, params) => {
  expect(pvpEliteHelper.getScheduleNameI18n(stageNow)).toEqual({ string, params });
});

it.each([
  [1.15, 115],
  [2.999, 299],
])('odds of %f pay %i %%', (odds, percent) => {
  expect(asPercent(odds)).toBe(percent);
});

test('tasks that can be claimed come first, then the farthest', () => {
  useTables({ task: [1, 2, 3, 4, 5].map((id) => ({ id, quest_unlock_num: [], repeat_limit: 0 })) });
  const done = [0, 5, 10, 10, 8];
  Invoke.taskData.updateTaskList(
    done.map((progress, i) => ({ taskId: i + 1, progress, totalProgress: 10, isReceive: i === 2 })),
  );
  expect(eliteTaskOrder([1, 2, 3, 4, 5])).toEqual([4, 5, 2, 1, 3]);
});
