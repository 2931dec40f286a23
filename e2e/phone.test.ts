/*
 * Swipes over a button in the task list: 12 upwards scrolls the list, while a slip of about 6,
 * from 4 and 4.5, still claims the reward.
 */
import { expect, it } from 'vitest';
import { openGame } from './game';

it('takes a finger that slips a little in a list for a tap, and one that goes on for a drag', async () => {
  const game = await openGame({ phone: true });
  await game.enter();
  await game.tap('_btnTask');
  const { y } = await game.find('"领取"');
  await game.touch('"领取"', 3, -12);
  await expect.poll(async () => (await game.find('"领取"')).y).toBeLessThan(y - 5);
  await game.touch('"领取"', 4, -4.5);
  await game.sees('获得物品');
  await game.close();
});
