/*
 * Registers the unit popup's labels with i18nMgr, each in Chinese and then English.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  userHero_try: ['试用', 'On trial'],
  heroInfo_title: ['机体详情', 'Unit'],
  heroInfo_own: ['我的机体', 'Owned'],
  heroInfo_attributes: ['属性', 'Stats'],
  heroInfo_gear: ['装备', 'Gear'],
  heroInfo_story: ['故事', 'Story'],
});
