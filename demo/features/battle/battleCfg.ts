import { feature } from '../../feature';

/*
 * Words of the panels that say what a team takes into battle besides its units.
 */

export default feature({
  texts: {
    battleCfg_title: ['战斗配置', 'Set-up'],
    battleCfg_carrier: ['母舰科技', 'Carrier'],
    battleCfg_tactics: ['战术', 'Tactics'],
    battleCfg_exSkill: ['EX技能', 'EX skills'],
    battleCfg_academy: ['军校技能', 'Academy'],
    battleCfg_support: ['增援', 'Support'],
    ...Object.fromEntries([1, 2, 3, 4, 5].map((queue) => [`battleCfg_queue${queue}`, [`${queue}队`, `T${queue}`]])),
    battleCfg_use: ['上阵', 'Use'],
    battleCfg_choose: ['启用', 'Choose'],
    battleCfg_remove: ['卸下', 'Remove'],
    battleCfg_learn: ['前往学习', 'Learn'],
    battleCfg_unlock: ['前往激活', 'Unlock'],
    battleCfg_robot: ['增援机体', 'Support robot'],
    battleCfg_skillSet: ['技能配置', 'Skills'],
    battleCfg_skillSort: ['释放顺序', 'Order'],
    battleCfg_dragHint: ['拖动技能调整释放顺序', 'Drag skills to change the order in which they are cast'],
    battleCfg_useTech: ['使用该科技', 'Use this tech'],
    battleCfg_mode1: ['依次释放', 'In turn'],
    battleCfg_mode1_text: ['按照顺序轮流释放技能', 'Casts the skills one after another'],
    battleCfg_mode2: ['优先释放', 'By priority'],
    battleCfg_mode2_text: ['能量足够时释放最靠前的技能', 'Casts the first skill that has enough energy'],
    '5_battleCfgCarrier_1': ['请先为该科技配置主动技能', 'Equip an active skill of this tech first'],
    '5_embattle_18': ['EX技能位已满', 'Both EX skill slots are taken'],
    '4_reinforce38': ['{0}队', 'Team {0}'],
    '4_reinforce42': ['{0}级', 'Lv. {0}'],
    '4_reinforce46': ['强度 {0}', 'Strength {0}'],
    '4_reinforce47': ['攻击 {0}', 'Attack {0}'],
    '4_reinforce51': ['冷却 {0} 回合', 'Every {0} rounds'],
  },
});
