import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  city_recharge: ['充值', 'Top up'],
  city_starMap: ['星图争霸', 'Star map'],
  city_download: ['下载应用', 'Get the app'],
  city_gotoApp: ['专属客服', 'Service'],
  hangup_title: ['空间站产出', 'Station yield'],
  hangup_gathered: ['已积累', 'Gathered'],
  hangup_yield: ['每10分钟产出', 'Every 10 minutes'],
  hangup_empty: ['奖励正在积累中', 'Rewards are still gathering'],
  hangup_receive: ['全部收取', 'Collect'],
  hangup_quicken: ['加速2小时', 'Skip 2 hours'],
  hangup_left: ['今日加速 {0}/{1}', 'Left today {0}/{1}'],
  hangup_free: ['免费 {0} 次', '{0} free'],
  hangup_max: ['已满', 'Full'],
  city_mainline: ['主线', 'Campaign'],
  city_base: ['返回基地', 'Back to base'],
  city_pve: ['挑战', 'Trials'],
  city_pvp: ['竞技', 'Arena'],
  city_chat: ['频道里静悄悄的，去打个招呼吧', 'All quiet here. Say hello!'],
  city_preview: ['功能预告', 'Coming up'],
});
