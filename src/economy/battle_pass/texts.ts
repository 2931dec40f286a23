import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  warOrder_title: ['战令', 'Battle passes'],
  warOrder_more: ['全部战令', 'All passes'],
  warOrder_tasks: ['战令任务', 'Tasks'],
  warOrder_cleared: ['已通关：{0}', 'Cleared: {0}'],
  warOrder_daily: ['每日', 'Every day'],
  warOrder_fiveDays: ['五日', 'Five days'],
  warOrder_season: ['赛季', 'Season'],
  pass_name_summonPass: ['招募战令', 'Recruit pass'],
  pass_name_colstarPass: ['星图战令', 'Star-map pass'],
  trade_count: ['选择数量', 'How many?'],
  limitWarOrder_free: ['免费', 'Free'],
  limitWarOrder_silver: ['白银', 'Silver'],
  limitWarOrder_gold: ['黄金', 'Gold'],
});
