import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  rift_sweeps1: ['扫荡次数{0}天{1}小时后恢复', 'New sweeps in {0}d {1}h'],
  rift_sweeps2: ['扫荡次数{0}小时{1}分后恢复', 'New sweeps in {0}h {1}m'],
  rift_sweeps3: ['扫荡次数{0}分{1}秒后恢复', 'New sweeps in {0}m {1}s'],
  rift_stars: ['星级奖励', 'Stars'],
  rift_chapter: ['章节奖励', 'Chapter'],
  rift_starReward: ['星级奖励', 'Star rewards'],
  rift_chapterReward: ['章节通关奖励', 'Chapter reward'],
});
