import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  heroAltar_title: ['重构祭坛', 'Altar'],
  heroAltar_assembly: ['分解', 'Dismantle'],
  heroAltar_fallback: ['星级重置', 'Star reset'],
  heroAltar_more: ['敬请期待', 'Coming soon'],
  heroAltar_choose: ['选择机体', 'Choose a unit'],
  heroAltar_nobody: ['没有符合条件的机体', 'You have no suitable unit'],
  heroAltar_fallbackText: [
    '将6、8、10或12星的机体重置至初始星级，并返还升星消耗的材料。',
    'Takes units of 6, 8, 10 or 12 stars back to those they began with, and returns what the others have cost.',
  ],
  heroAltar_preview: ['预览', 'Preview'],
});
