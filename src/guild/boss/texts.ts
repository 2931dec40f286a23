import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  guildBoss_ranks: ['首领排行', 'Boss ranking'],
  guildBoss_rankDetail: ['完整排行', 'Whole ranking'],
  guildBoss_video: ['通关录像', 'Watch'],
  guildBoss_support: ['火力支援', 'Fire support'],
  guildBoss_sweep: ['扫荡', 'Sweep'],
});
