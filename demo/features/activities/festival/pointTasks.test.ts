import { expect, test } from 'vitest';
import { type ActivityState, ActivityTag, ActivityType } from '@/timed/activityTypes';
import { answer } from '../../../args';
import { routes, World } from '../../../world';

test('buying points brings also those of the task that is finished by what they cost', () => {
  const player = new World().player('demo');
  const type = ActivityType.christmasWish;
  const activityId = type * 100 + ActivityTag.lanternFestival;
  const points = () =>
    (player.data.userData.activityData as Record<string, ActivityState<typeof type>>)[`${type}-${activityId}`].point!;
  const before = points();
  answer(routes.get('game.activityHandler.handle')!, player, { type, args: { activityId, buyPoint: 40 } });
  expect(points()).toBe(before + 40 + 40);
});
