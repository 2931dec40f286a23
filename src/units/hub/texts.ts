import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  varkon_develop: ['养成', 'Develop'],
  varkon_starUp: ['升星', 'Stars'],
  varkon_handbook: ['图鉴', 'Atlas'],
  varkon_starReset: ['星级重置', 'Star reset'],
  varkon_levelReset: ['等级重置', 'Level reset'],
  varkon_share: ['分享', 'Share'],
  varkon_addPlaces: ['机库扩充', 'More places'],
  varkon_buy: ['购买', 'Buy'],
  varkon_noneShown: ['没有符合条件的机体', 'No unit passes the filter'],
});
