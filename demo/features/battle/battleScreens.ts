import { feature } from '../../feature';

/*
 * What lies over battles and comes after them: their head-up display, the results and the statistics.
 */

const grades = (rounds: readonly number[]) => rounds.map((most, i) => ({ rounds: most, score: i + 1 }));

export default feature({
  tables: {
    abyssBattleScore: grades([15, 12, 8, 5, 3]),
    thunderSpaceScore: grades([15, 12, 10, 8, 5]),
  },

  texts: {
    // Over a battle.
    '3_battleUI2': ['第#0回合', 'Round #0'],
    '5_skip2': ['VIP#0 开启跳过战斗', 'VIP #0 can skip battles'],
    '5_skip13': ['30级开启跳过战斗', 'Battles can be skipped from level 30'],
    '5_skip14': ['55级开启跳过战斗', 'Battles can be skipped from level 55'],
    '1_embattle_6': ['生命+#0%  攻击+#1%', 'Hull +#0%  Attack +#1%'],

    // After a battle.
    '5_serverName': ['[#0]', '[#0]'],
    '7_abyss76': ['深渊战斗统计', 'Battle in the abyss'],
    battle_lost: ['败', 'Lost'],
    battle_fight: ['第#0队', 'Team #0'],
    '3_battleEnd9': ['#0秒后自动关闭', 'Closes in #0s'],
    '3_battleEnd17': ['可翻开#0张奖励', 'Cards to win: #0'],
    '3_battleEnd18': ['用时#0回合', 'Rounds: #0'],
    '6_gameToApp_10007': ['今日分享可得#0', 'Share today for #0'],
    '5_likeGold': ['点赞成功，获得#0金币', 'Liked! You get #0 gold.'],

    '5_battleStatus1': ['剩余#0回合', 'Rounds left: #0'],
    '5_battleStatus2': ['持续整场战斗', 'The whole battle'],
  },
});
