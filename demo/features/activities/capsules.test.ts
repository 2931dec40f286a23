import { afterEach, expect, test, vi } from 'vitest';
import type { ActivityState, ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import { routes, World } from '../../world';

const [TYPE, HALLOWEEN] = [536, 5361];
const GRAND = 21_504;

afterEach(() => void vi.restoreAllMocks());

test('the grand prize of a machine comes as soon as it is certain, and is counted anew from then on', () => {
  const player = new World().player('newcomer');
  player.gain([{ id: 1921, num: 100 }]);
  const state = () =>
    (player.data.userData.activityData as Record<string, ActivityState<ActivityType.capsuleToys>>)[
      `${TYPE}-${HALLOWEEN}`
    ];
  const draw = (): number[] => {
    const args = { activityId: HALLOWEEN, mode: 1, colName: 'ten_item' };
    const { rewards } = answer(routes.get('game.activityHandler.handle')!, player, { type: TYPE, args }) as {
      rewards: { id: number }[];
    };
    return rewards.map(({ id }) => id);
  };
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  const before = Array.from({ length: 5 }, draw).flat();
  expect([before.includes(GRAND), state().count]).toEqual([false, 50]);
  expect([draw().at(-1), state().count]).toEqual([GRAND, 0]);
});
