import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  elite_hall: ['大厅', 'Hall'],
  elite_live: ['现场', 'Live'],
  elite_bracket: ['对阵表', 'Bracket'],
  elite_best: ['三甲', 'The best three'],
  elite_champion: ['冠军', 'Champion'],
  elite_own: ['我的比赛', 'Your matches'],
  elite_next: ['距下届锦标赛', 'Until the next championship'],
  elite_noMatch: ['暂无比赛', 'You have played no match yet'],
  elite_bet: ['确认支持', 'Bet'],
  elite_coins: ['持有锦标赛币', 'Your coins'],
  elite_tasks: ['观赛任务', 'Tasks'],
  elite_chat: ['发言', 'Say something'],
  elite_startText: ['精英锦标赛正在进行，快来现场观赛！', 'The championship is on. Come and watch!'],
  elite_notIn: [
    '你未获得本届参赛资格，但可以到现场支持选手。',
    'You are not in it this time, but you can support others.',
  ],
  elite_watch: ['前往现场', 'Watch'],
  elite_soon: ['锦标赛即将开始', 'The championship begins soon'],
  elite_prizes: ['参赛奖励', 'What can be won'],
  elite_endTitle: ['锦标赛战绩', 'Your championship'],
  elite_endRank: ['最终名次', 'Place'],
  elite_endMatches: ['比赛场次', 'Matches'],
  elite_endWins: ['获胜场次', 'Wins'],
  elite_endCoins: ['获得锦标赛币', 'Coins won'],
});
