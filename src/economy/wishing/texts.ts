import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  wish_title: ['许愿池', 'Wishing pool'],
  wish_points: ['许愿积分', 'Points'],
  wish_normal: ['普通许愿', 'Common'],
  wish_high: ['高级许愿', 'Superior'],
  wish_refresh: ['刷新奖池', 'Other prizes'],
  wish_free: ['免费', 'Free'],
});
