/*
 * Walks from the guild hall to the war map, puts a second team together there and sends one off.
 * The counter of free teams goes from 1 to 2 and back to 1.
 */
import { it } from 'vitest';
import { openGame } from './game';

/** From an arrow down to the point that it shows. */
const DOWN = 56;

it('leads from the hall onto the war map, where a team is set up and sent', async () => {
  const game = await openGame();
  await game.enter();
  await game.tap('_btnGuild');
  await game.tap('guildWarPreviewPrefab/_btnClose');
  await game.tap('_btnSeasonWar');
  await game.tap('guildWarPrefab/_btnGo');
  // The map still glides to where the guild has started.
  let arrow = await game.find('_currentJiantou', true);
  // Infinity forces a first measurement. With moves of 300, 90 and 12 pixels the loop ends after
  // the third, as 12 isn't above 20.
  for (let moved = Infinity; moved > 20; ) {
    await game.page.waitForTimeout(700);
    const { x, y } = await game.find('_currentJiantou', true);
    moved = Math.hypot(x - arrow.x, y - arrow.y);
    arrow = { x, y };
  }
  await game.page.mouse.click(arrow.x, arrow.y + DOWN);

  await game.sees('可用队伍 1');
  await game.tap('"设置编队"');
  await game.tap('"Lv.80"');
  await game.tap('_btn_save_formation');
  await game.sees('可用队伍 2');
  await game.tap('"派遣"');
  await game.sees('驻守中');
  await game.sees('可用队伍 1');
  await game.sees('进攻驻军 1');
  await game.close();
});
