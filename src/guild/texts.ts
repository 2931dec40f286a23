/*
 * Registers a few guild labels, each in Chinese and English.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  guild_members: ['成员', 'Members'],
  guild_levelUp: ['升级', 'Level up'],
  guild_welfare: ['公会福利', 'Welfare'],
  gvg_ranks: ['排行', 'Ranking'],
  gvg_edit: ['编队', 'Edit'],
});
