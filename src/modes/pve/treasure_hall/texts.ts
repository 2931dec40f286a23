import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  treasure_rules: ['玩法说明', 'How it works'],
  treasure_lastBoss: ['当前进度首领', 'The furthest boss'],
  treasure_floors: ['选择关卡', 'Levels'],
  treasure_damageFrom: ['伤害达到{0}起', 'From {0} damage on'],
  treasure_rank: ['伤害排行', 'Ranking'],
  treasure_bandRewards: ['排名奖励', 'Rank rewards'],
  treasure_choose: ['选择', 'Choose'],
  treasure_chosen: ['当前', 'Chosen'],
  treasure_privilege: ['特权加成中', 'Privilege bonus active'],
});
