/*
 * Visits the boss, the adventure, the lab and the welfare gifts in one run, going back to the hall
 * after each of the first three. The weekday is set before the game opens.
 */
import { it } from 'vitest';
import { onWednesday } from '@/testing/day';
import { openGame } from './game';

it('leads from the hall to everything that members do together', async () => {
  // From Sunday evening to Monday morning the adventure is settled.
  onWednesday();
  const game = await openGame();
  await game.enter();
  await game.tap('_btnGuild');
  await game.tap('guildWarPreviewPrefab/_btnClose');

  await game.tap('_btnBoss');
  await game.sees('68.89%');
  await game.tap('_btnSweep');
  await game.tap('asToastPrefab/_btnR');
  await game.sees('获得物品');
  await game.tap('_title');
  // The sweep must have changed the boss's health display, so the old figure may no longer stand
  // there.
  await game.misses('68.89%');
  await game.tap('_rankDetail');
  await game.sees('首领排行');
  await game.tap('guildBossRanksPrefab/_btnBack');
  await game.misses('guildBossRanksPrefab');
  await game.tap('guildBossPrefab/_btnBack');
  // The hall's next button is tapped once the boss screen is gone, as that would still lie over
  // it.
  await game.misses('guildBossPrefab');

  await game.tap('_btnAdventure');
  await game.tap('"进入"');
  await game.sees('外环废墟');
  await game.tap('guildAdventureMapPrefab/_btnBack');
  await game.misses('guildAdventureMapPrefab');

  await game.tap('_btnLab');
  await game.tap('"火控校准"');
  await game.tap('_btnUpLv');
  await game.sees('Lv.8');
  await game.tap('_btn_close');
  await game.tap('guildReformLabPrefab/_btnBack');
  await game.misses('guildReformLabPrefab');

  await game.tap('_btnWelfare');
  await game.tap('_receive');
  await game.tap('"补给之礼"');
  await game.sees('获得物品');
  await game.tap('_title');
  await game.sees('礼物详情');
  await game.close();
});
