/*
 * Covers the mailed rewards for raised stars around a first payment, and the level and stars of a
 * unit on trial.
 */
import { expect, test } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import { DIAMOND } from '../../player';
import { routes, World } from '../../world';
import starGifts from '../economy/starGifts';
import { noteStar } from '../units/units';

// Star 3 brings nothing, and before the payment stars 4 and 5 bring only gold. The first payment
// adds 400 + 500 = 900 diamonds, the second none, and star 6 then brings 600 at once, which makes
// 1,500.
test('a first top-up brings what reached stars have for it, once', () => {
  const player = new World().player('newcomer');
  const payId = Number(starGifts.tables!.activity_eventStarUp[0].pay);
  const pay = () => answer(routes.get('game.payHandler.pay')!, player, { payId, ext: {} });
  const diamonds = () => {
    // Mails are found by the activity's name in their first parameter, so renaming the activity
    // breaks this sum.
    const rewards = player.data.mails.flatMap(({ params, reward = [] }) => (params?.[0] === '升星有礼' ? reward : []));
    return rewards.reduce((sum, { id, num }) => (id === DIAMOND ? sum + num : sum), 0);
  };
  for (const star of [3, 4, 5]) noteStar(player, 20402, star);
  const before = diamonds();
  pay();
  const after = diamonds();
  pay();
  noteStar(player, 20402, 6);
  expect([before, after, diamonds()]).toEqual([0, 900, 1_500]);
});

test('a unit on trial is stronger than the best one, also than those that share a level', () => {
  const player = new World().player('demo');
  // The expected level of 210 lies above this shared level of 200.
  player.changeBag({ heroMap: { h_3: { syncLevel: 200 } } });
  const trial = { type: ActivityType.rentHero, args: { activityId: 10 * ActivityType.rentHero } };
  answer(routes.get('game.activityHandler.handle')!, player, trial);
  expect(player.data.userData.rentHeroData).toMatchObject({ try_22406: { hero: { level: 210, star: 12 } } });
});
