/*
 * Checks that winning the open order twice brings the listed reward both times, by starting and
 * settling battles through the activity route.
 */
import { expect, test } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import type { Body } from '../../feature';
import type { ItemAmount } from '../../player';
import { routes, World } from '../../world';
import challenge from './infiniteChallenge';

// Order 4 starts only with a score for order 3 and story stage 4 won, so both are written into the
// player's data first.
test('each win of the open order brings all that its page lists', () => {
  const player = new World().player('captain');
  const { infiniteChallenge: type, plotChallenge } = ActivityType;
  const activityId = 10 * type;
  player.changeUser({
    activityData: {
      [`${type}-${activityId}`]: { battleInfo: { 1: 1, 2: 1, 3: 1 } },
      [`${plotChallenge}-${10 * plotChallenge}`]: { clearList: [1, 2, 3, 4] },
    },
  });
  const [{ id, order, reward }] = challenge.tables!.infi_challenge_reward_2;
  const ask = (args: Body) =>
    answer(routes.get('game.activityHandler.handle')!, player, { type, args: { activityId, ...args } });
  const win = () => {
    ask({ mode: 1, id, order });
    // An open order counts as won however the battle ends, so the result does not hang on the
    // player's strength.
    const { rewards } = ask({ mode: 2, mapId: `513_${activityId}_${id}_${order}` }) as { rewards: ItemAmount[] };
    return rewards.map((item) => item.id);
  };
  const listed = (reward as unknown as ItemAmount[]).map((item) => item.id);
  // The first win also brings the one-time reward, hence arrayContaining and not equality.
  expect([win(), win()]).toEqual([expect.arrayContaining(listed), expect.arrayContaining(listed)]);
});
