import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  activity_limitTimeActivities: ['限时活动', 'Limited events'],
  activity_limitTimeOpenServerActivities: ['开服活动', 'Opening events'],
  activity_jincaiActivities: ['精彩活动', 'Highlights'],
  activity_monthSign: ['每月签到', 'Monthly sign-in'],
  activity_pilotgift: ['成长基金', 'Level fund'],
  activity_pilotgift2: ['高级成长基金', 'Advanced fund'],
  activity_royalSupply: ['皇家补给', 'Royal supply'],
  activity_dailySavings: ['每日储蓄', 'Daily savings'],
  activity_openWeekGift: ['开服周礼', 'Opening week'],
  activity_VIP: ['VIP特权', 'VIP'],
  activity_monthCard: ['月卡', 'Monthly card'],
  activity_rechargeOpen: ['新人特惠', 'Newcomer offers'],
});
