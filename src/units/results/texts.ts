import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  hero_levelStops: ['等级已达上限', 'Highest level for now'],
  hero_goThere: ['前往', 'Go there'],
  hero_levelUp: ['等级提升', 'New level'],
  hero_skillUp: ['技能提升', 'Skills improved'],
  hero_starUp: ['升星成功', 'New star'],
  hero_breakthrough: ['突破', 'Breakthrough'],
  hero_levelCap: ['等级上限', 'Highest level'],
});
