/*
 * Enters the travels from the city and throws once, which must cost dice in the player's record.
 */
import { expect, it } from 'vitest';
import { openGame } from './game';

const DIE = 21;

it('leads from the city along the way of the travels', async () => {
  const game = await openGame();
  const player = game.demo.player('demo', 1);
  await game.enter();
  await game.tap('_btnPve');
  await game.tap('_btnKingdomTour');
  await game.tap('"旅行"');
  await game.sees('投掷');
  // Who enters gets the day's free dice.
  await expect.poll(() => player.data.userData.travelData.flushTime).toBeGreaterThan(0);
  // Counted after the free dice have come, as their arrival could otherwise hide the loss.
  const dice = player.count(DIE);
  await game.tap('_btnGo');
  await expect.poll(() => player.count(DIE)).toBeLessThan(dice);
  await game.close();
});
