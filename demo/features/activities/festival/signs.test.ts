/*
 * Lets a day pass for a newcomer with finished but unclaimed missions, and looks at the changes
 * that settling the day makes to the user's data.
 */
import { expect, test, vi } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { DAY } from '../../../durations';
import { settle, turnDay, World } from '../../../world';
import { finishTasks } from '../../economy/tasks';

test('missions that were done and not claimed count for the day’s reward of the sign-in', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('newcomer');
  finishTasks(player);
  const changes = vi.spyOn(player, 'changeUser');
  // Only the date is faked, and it must move before turnDay for the day to be over.
  vi.setSystemTime(Date.now() + DAY);
  turnDay(player);
  settle(player);
  const key = `${ActivityType.tenDaySign}-${10 * ActivityType.tenDaySign}`;
  const told = changes.mock.calls.map(([{ activityData }]) => activityData as Record<string, object> | undefined);
  expect(told).toContainEqual({ [key]: { taskRewards: [2] } });
});
