import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  varkonRemake_level: ['天赋改造 +{0}', 'Remade +{0}'],
  varkonRemake_tier: ['第{0}阶天赋完成后', 'With tier {0} complete'],
  varkonRemake_up: ['天赋改造', 'Remake'],
  varkonRemake_max: ['天赋改造已完成', 'Fully remade'],
  varkonRemake_reset: ['重置', 'Reset'],
  varkonRemake_resetTitle: ['重置天赋改造', 'Undo the remake'],
  varkonRemake_choose: ['请先选择材料机体', 'Choose the units that it takes'],
  varkon_tabRemake: ['天赋改造', 'Remake'],
});
