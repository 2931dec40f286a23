import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  revStudy_special: ['特殊加成', 'Special'],
  revStudy_bonds: ['羁绊', 'Bonds'],
  revStudy_unlock: ['修复', 'Restore'],
  revStudy_starUp: ['升星', 'Next star'],
  revStudy_raised: ['强化成功', 'Raised'],
  revStudy_level: ['等级 {0}/{1}', 'Level {0}/{1}'],
  carrier_reinforce: ['增援', 'Support'],
  command_complete: ['已达到最高等级', 'Highest level reached'],
  pilot_aboard: ['本机飞行员', 'On board'],
  pilot_nobody: ['尚未搭载飞行员', 'Nobody is on board'],
  pilot_effect: [
    '星级属性对全部机体生效，等级属性仅对所乘机体生效。',
    'Stars count for all units, levels for the pilot’s own.',
  ],
});
