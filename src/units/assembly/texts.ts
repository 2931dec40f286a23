import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  assembly_drill: ['组装演练', 'Assembly drill'],
  assembly_title: ['重构中心', 'Assembly centre'],
  assembly_refund: ['预计返还', 'What comes back'],
  assembly_none: ['请选择要分解的机体', 'Choose units to dismantle'],
  assembly_nobody: ['没有机体', 'No units'],
  assembly_oneKey: ['一键选择', 'Pick common ones'],
  assembly_resolve: ['分解', 'Dismantle'],
  assembly_auto: [
    '招募或获得奖励后，自动分解闲置的同种1级一、二星机体，最后一台也不保留',
    'After draws and rewards, dismantle idle copies of level 1 with 1 or 2 stars, even the last',
  ],
  assembly_held: ['使用中', 'In use'],
  assembly_shop: ['重构商店', 'Salvage shop'],
  assembly_resetLevel: ['等级重置', 'Level reset'],
  assembly_resetStar: ['星级重置', 'Star reset'],
});
