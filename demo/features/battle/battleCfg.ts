import { feature } from '../../feature';

/*
 * Words of the panels that say what a team takes into battle besides its units.
 */

export default feature({
  texts: {
    ...Object.fromEntries([1, 2, 3, 4, 5].map((queue) => [`battleCfg_queue${queue}`, [`${queue}队`, `T${queue}`]])),
    '5_battleCfgCarrier_1': ['请先为该科技配置主动技能', 'Equip an active skill of this tech first'],
    '5_embattle_18': ['EX技能位已满', 'Both EX skill slots are taken'],
    '4_reinforce38': ['{0}队', 'Team {0}'],
    '4_reinforce42': ['{0}级', 'Lv.{0}'],
    '4_reinforce46': ['强度 {0}', 'Strength {0}'],
    '4_reinforce47': ['攻击 {0}', 'Attack {0}'],
    '4_reinforce51': ['冷却 {0} 回合', 'Every {0} rounds'],
  },
});
