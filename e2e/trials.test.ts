/*
 * Fights through the five waves of a fort with three chosen units, picks a skill when asked and
 * speeds the battle up. At the end the next level must show no wave passed.
 */
import { it } from 'vitest';
import { onWednesday } from '@/testing/day';
import { openGame } from './game';

it('attacks a fort from the trials of the city, wave after wave, with a skill on the way', async () => {
  // Each day has another fort.
  onWednesday();
  const game = await openGame();
  await game.enter();
  await game.tap('_btnPve');
  await game.tap('_btnDemonPalace');
  await game.tap('"空间跃迁"');
  await game.tap('pveSpaceWarp/_btnChallenge');
  // Picks the units one after the other by the level on their cards.
  for (const unit of ['"Lv.120"', '"Lv.118"', '"Lv.100"']) await game.tap(unit);
  await game.tap('_btn_go_battle');
  await game.tap('pveSWSelectSkill/_btnSelect');
  await game.sees('3/5');
  await game.tap('_btnSpeed1');
  await game.sees('5/5');
  await game.tap('battleEndWin/_btnOk');
  await game.misses('battleEndWin');
  // The last wave has opened the next level.
  await game.sees('已通过 0/5波');
  await game.close();
});
