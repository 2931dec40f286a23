import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  area_home: ['基地', 'Base'],
  area_carrier: ['母舰', 'Carrier'],
  area_units: ['机体', 'Units'],
  area_guild: ['公会', 'Guild'],
  area_station: ['空间站', 'Station'],
  area_academy: ['军事学院', 'Academy'],
  area_pve: ['挑战', 'Sorties'],
  area_pvp: ['竞技', 'Arena'],
  area_mainline: ['主线', 'Campaign'],
});
