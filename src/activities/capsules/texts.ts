import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  abounty_title: ['赏金扭蛋', 'Bounty capsules'],
  abounty_tasks: ['赏金任务', 'Tasks'],
  abounty_daily: ['每日奖励', 'Daily reward'],
  abounty_shop: ['奖池商店', 'Shop'],
  capsules_tip: ['点击扭蛋打开', 'Tap a capsule to open it'],
  capsules_openAll: ['全部打开', 'Open all'],
  capsules_halloween: ['万圣扭蛋', 'Halloween capsules'],
  capsules_christmas: ['冬日扭蛋', 'Winter capsules'],
  abounty_grand: ['大奖预览', 'Grand prize'],
  capsules_drawn: ['已抽取', 'So far'],
  capsules_pool: ['奖池', 'Prizes'],
  capsules_anniversary: ['周年扭蛋', 'Anniversary capsules'],
});
