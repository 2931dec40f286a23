/*
 * Registers the quick menu's labels when imported, with the Chinese wording first and the English
 * second in each pair. Apart from `quick_home`, the part after `quick_` matches entry keys such as
 * 'bag', 'mail' or 'kongjianz'.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  quick_home: ['返回基地', 'Back to base'],
  quick_rec: ['图鉴', 'Atlas'],
  quick_shop: ['商店', 'Shop'],
  quick_task: ['任务', 'Missions'],
  quick_mail: ['邮件', 'Mail'],
  quick_rank: ['排行', 'Rankings'],
  quick_bag: ['仓库', 'Storage'],
  quick_wonderAct: ['精彩活动', 'Highlights'],
  quick_friend: ['好友', 'Friends'],
  quick_setting: ['设置', 'Settings'],
  quick_kongjianz: ['空间站', 'Station'],
  quick_build: ['招募', 'Recruit'],
  quick_survey: ['许愿池', 'Wishing pool'],
  quick_guild: ['公会', 'Guild'],
  quick_varkon: ['机体', 'Units'],
  quick_carrierTeam: ['母舰', 'Carrier'],
  quick_synCenter: ['同步', 'Sync'],
  quick_arena: ['竞技', 'Arena'],
  quick_expedition: ['挑战', 'Sorties'],
  quick_plot: ['主线', 'Campaign'],
});
