import { feature } from '../../feature';

/*
 * What lies over battles and comes after them: their head-up display, the results and the statistics.
 */

const grades = (rounds: readonly number[]) => rounds.map((most, i) => ({ rounds: most, score: i + 1 }));

export default feature({
  tables: {
    abyssBattleScore: grades([15, 12, 8, 5, 3]),
    thunderSpaceScore: grades([15, 12, 10, 8, 5]),
    passConfig: [{ id: 'MAPass', exp_item: 1102 }],
  },

  texts: {
    // Over a battle.
    '3_battleUI2': ['第#0回合', 'Round #0'],
    '5_battleSkip': ['跳过', 'Skip'],
    '5_battleQuit': ['放弃', 'Give up'],
    '5_skip2': ['VIP#0 开启跳过战斗', 'VIP #0 can skip battles'],
    '5_skip13': ['30级开启跳过战斗', 'Battles can be skipped from level 30'],
    '5_skip14': ['55级开启跳过战斗', 'Battles can be skipped from level 55'],
    battle_quit: ['放弃后本场战斗视为失败，确定放弃吗？', 'Giving up counts as a defeat. Do you want to?'],
    battle_damageTotal: ['总伤害', 'Total damage'],
    battle_status: ['状态', 'Status'],
    battle_noBuffs: ['没有状态效果', 'No effects'],
    battle_buffs: ['状态详情', 'Effects'],
    battle_fortSkills: ['要塞技能', 'Fort skills'],
    battle_restraint: ['箭头指向被克制的阵营', 'The arrows point at who is at a disadvantage'],
    battle_halo: ['阵营光环', 'Race halos'],
    '1_embattle_6': ['生命+#0%  攻击+#1%', 'Hull +#0 %  Attack +#1 %'],

    pve_scoreTip: ['回合越少，评分越高，奖励越丰厚', 'The fewer rounds, the better the grade and its rewards'],

    // After a battle.
    battle_ok: ['确定', 'OK'],
    battle_back: ['返回玩法', 'Back'],
    battle_goOn: ['下一场', 'Next battle'],
    battle_share: ['分享', 'Share'],
    battle_next: ['#0秒后自动开始', 'Begins in #0 s'],
    battle_statistics: ['战斗统计', 'Statistics'],
    battle_totalDamage: ['造成伤害', 'Damage done'],
    battle_points: ['获得积分', 'Points'],
    battle_wave: ['抵达波次', 'Wave reached'],
    battle_mine: ['矿点产出', 'Output of the mine'],
    battle_morale: ['士气', 'Morale'],
    battle_finisher: ['最终击破者', 'Dealt the final blow'],
    battle_like: ['点赞', 'Thank'],
    battle_notWon: ['未获得', 'Missed'],
    battle_moreCards: ['今日奖励更多', 'More cards today'],
    battle_passScore: ['查看通行证积分', 'About the pass points'],
    '5_serverName': ['[#0]', '[#0]'],
    '7_abyss76': ['深渊战斗统计', 'Battle in the abyss'],
    battle_won: ['胜', 'WON'],
    battle_lost: ['败', 'LOST'],
    battle_damage: ['伤害', 'Damage'],
    battle_taken: ['承伤', 'Taken'],
    battle_repaired: ['治疗', 'Repaired'],
    battle_fight: ['第#0队', 'Team #0'],
    battle_stronger: ['提升战力，再来一次', 'Get stronger and try again'],
    battle_units: ['机体养成', 'Units'],
    battle_gear: ['装备强化', 'Gear'],
    battle_ship: ['母舰', 'Carrier'],
    battle_lineUps: ['推荐阵容', 'Line-ups'],
    '3_battleEnd9': ['#0秒后自动关闭', 'Closes in #0 s'],
    '3_battleEnd17': ['可翻开#0张奖励', '#0 cards to win'],
    '3_battleEnd18': ['用时#0回合', '#0 rounds'],
    '6_gameToApp_10007': ['今日分享可得#0', 'Share today for #0'],
    '5_likeGold': ['点赞成功，获得#0金币', 'Thanks! You get #0 gold.'],

    '5_battleStatus1': ['剩余#0回合', '#0 rounds left'],
    '5_battleStatus2': ['持续整场战斗', 'The whole battle'],
  },
});
