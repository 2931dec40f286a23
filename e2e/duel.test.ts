import { it } from 'vitest';
import { onWednesday } from '@/testing/day';

// In the last minutes of a week no match is left to bet on; the server plans the duel as soon as it is loaded.
onWednesday();
const { openGame } = await import('./game');

it('watches the duel from the arenas of the city, backs a duellist, and looks at its bracket and palace', async () => {
  const game = await openGame();
  await game.enter();
  await game.tap('_btnPvp');
  await game.tap('_nodeDuel');
  await game.tap('pvpDuelInteract/_btnSupportR');
  await game.tap('pvpDuelInteractBet/_btnMax');
  await game.tap('pvpDuelInteractBet/_btnBet');
  await game.misses('pvpDuelInteractBet');
  await game.tap('_btnDetail');
  await game.sees('- : -');
  await game.tap('pvpDuelInteractDetail/_btnClose');
  await game.tap('_btnSchedule');
  await game.tap('_toggle2');
  await game.sees('4组');
  await game.tap('_btnPalace');
  await game.tap('_reverre');
  await game.tap('getItems/_title');
  await game.sees('剩余次数 0');
  await game.close();
});
