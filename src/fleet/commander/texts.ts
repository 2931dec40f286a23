/*
 * Adds the texts of the command studies to the translations when the module is loaded; each pair
 * holds the Chinese text first, then the English one.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  command_study: ['指挥研习', 'Command studies'],
  command_learn: ['研习', 'Study'],
  command_reset: ['重置', 'Reset'],
  command_attributes: ['属性总览', 'All bonuses'],
  command_camps: ['阵营研习', 'Race studies'],
  command_returned: ['返还材料', 'Returned'],
  command_resetPrice: ['重置消耗', 'Takes'],
  command_needsGuild: ['加入公会后才会生效', 'Works only while you are in a guild'],
  command_total: ['学识总等级', 'All levels'],
  command_gains: ['属性提升', 'Gains'],
});
