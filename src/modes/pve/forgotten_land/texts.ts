import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  rift_flush1: ['{0}天{1}小时后刷新', 'New in {0}d {1}h'],
  rift_flush2: ['{0}小时{1}分后刷新', 'New in {0}h {1}m'],
  rift_flush3: ['{0}分{1}秒后刷新', 'New in {0}m {1}s'],
  rift_stars: ['星级奖励', 'Stars'],
  rift_chapter: ['章节奖励', 'Chapter'],
  rift_starReward: ['星级奖励', 'Star rewards'],
  rift_chapterReward: ['章节通关奖励', 'Chapter reward'],
});
