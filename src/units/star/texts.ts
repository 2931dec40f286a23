import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  varkon_oneKeyStars: ['一键升星', 'Raise many'],
  varkon_chooseRising: ['请在右侧选择要升星的机体', 'Choose a unit on the right to raise its star'],
  varkon_rising: ['升星', 'Rises'],
  varkon_lent: ['已借出', 'Lent'],
  varkon_usesUp: ['将消耗以下内容，是否继续？\n{0}', 'These would be used up. Go on?\n{0}'],
  varkon_clear: ['清空', 'Clear'],
  varkon_starMax: ['已达最高星级', 'Highest star'],
  varkon_takes: ['消耗', 'takes'],
  varkon_noPlans: ['没有可以一键升星的四星机体', 'No unit of four stars can rise this way now'],
  varkon_chooseMaterial: ['选择材料', 'Choose what to use up'],
  varkon_noneOfRace: ['该阵营中没有合适的机体', 'No suitable unit of this race'],
  varkon_noMaterial: ['没有合适的机体', 'You have no suitable unit'],
  varkon_noStandIn: [
    '没有合适的机体\n重构商店有可代替的材料',
    'You have no suitable unit\nThe salvage shop sells what stands in for one',
  ],
});
