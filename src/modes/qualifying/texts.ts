import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  qualifying_buy: ['购买次数', 'Buy challenges'],
  qualifying_soldOut: ['今日购买次数已用完', 'You can buy no more today'],
  qualifying_groups: ['选择组别', 'Choose a group'],
  qualifying_gained: ['已提升', 'Places gained'],
  qualifying_rankRewards: ['排名奖励', 'Places'],
  qualifying_dayRewards: ['每日奖励', 'Every day'],
  qualifying_battleRewards: ['挑战奖励', 'Battles'],
});
