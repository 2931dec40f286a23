import { feature } from '../feature';

/*
 * What lies over battles and comes after them: their head-up display, the results and the statistics.
 */

export default feature({
  texts: {
    // Over a battle.
    '3_battleUI2': ['第#0回合', 'Round #0'],
    '5_battleSkip': ['跳过', 'Skip'],
    '5_battleQuit': ['放弃', 'Give up'],
    '5_skip2': ['VIP#0 开启跳过战斗', 'VIP #0 can skip battles'],
    '5_skip13': ['30级开启跳过战斗', 'Battles can be skipped from level 30'],
    '5_skip14': ['55级开启跳过战斗', 'Battles can be skipped from level 55'],
    init_player_name: ['指挥官', 'Commander'],
    battle_damageTotal: ['总伤害', 'Total damage'],
    battle_status: ['状态', 'Status'],
    battle_buffs: ['状态详情', 'Effects'],
    battle_fortSkills: ['要塞技能', 'Fort skills'],
    battle_restraint: ['箭头指向被克制的阵营', 'The arrows point at who is at a disadvantage'],
    battle_halo: ['阵营光环', 'Race halos'],
    '1_embattle_6': ['生命+#0%  攻击+#1%', 'Hull +#0 %  Attack +#1 %'],
    '5_battleStatus1': ['剩余#0回合', '#0 rounds left'],
    '5_battleStatus2': ['持续整场战斗', 'The whole battle'],
  },
});
