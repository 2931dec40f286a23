import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  varkonAwake_go: ['前往', 'Go'],
  varkonAwake_awaken: ['觉醒', 'Awaken'],
  varkonAwake_awakened: ['觉醒成功', 'Awakened'],
  varkonAwake_core1: ['攻势', 'Assault'],
  varkonAwake_core2: ['守护', 'Guard'],
  varkonAwake_core3: ['觉醒', 'Awakening'],
  varkonAwake_cost: ['强化消耗', 'The next level takes'],
  varkonAwake_strengthen: ['强化', 'Strengthen'],
  varkonAwake_oneKey: ['一键强化', 'All at once'],
  varkonAwake_strengthened: ['强化成功', 'Strengthened'],
  varkonAwake_starUp: ['专属装备升星', 'A new star'],
  varkonAwake_max: ['已达最高等级', 'Highest level'],
  varkonAwake_active: ['已激活', 'Active'],
  varkonAwake_activate: ['激活', 'Activate'],
  varkonAwake_later: ['觉醒后可强化', 'Awaken the unit to strengthen it'],
  varkonAwake_resetCore: ['重置核心', 'Reset a core'],
  varkonAwake_reset: ['{0}核心（{1}级）将恢复为0级。', 'The {0} core (level {1}) goes back to level 0.'],
  varkon_helpAwake: [
    '完成觉醒目标后，机体可以突破自身的极限。',
    'A unit that has reached all goals can awaken and outgrow its limits.',
  ],
});
