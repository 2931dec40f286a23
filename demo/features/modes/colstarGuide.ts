import { changeOwnWar } from '../../colstar';
import { feature, refuse, table } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { WAR_TICKET } from './colstarTurntable';

/*
 * What the star-map war is about: its announcement, and the guide that pays once for being read.
 */

const ALREADY = 29_116;

const PAGES = [
  [
    ['四大阵营', 'Four camps'],
    [
      '各服务器组成四个阵营，从主基地出发争夺整张星图。',
      'Servers fight in four camps, which set out from their homes to win the map.',
    ],
  ],
  [
    ['调动队伍', 'Move your teams'],
    [
      '队伍可沿己方与盟友的据点移动，每次消耗1个行军令。',
      'Teams move over points of your camp and its allies, for a marching order each time.',
    ],
  ],
  [
    ['进攻据点', 'Attack'],
    [
      '与据点相连的队伍可以进攻；被击败的守军退回主基地，据点无人驻守后即可占领。',
      'Attack points next to your teams. Those you beat go back to their home. Once nobody is left, the point is yours.',
    ],
  ],
  [
    ['积分与奖励', 'Scores and rewards'],
    [
      '占领的据点每小时带来阵营积分与奖励。奖励保留一天，记得领取。',
      'Every hour the points that you hold bring your camp score, and you rewards, which are kept for a day.',
    ],
  ],
] as const;

export default feature({
  routes: {
    'game.colstarHandler.receiveStrategyReward': (player) => {
      if (player.data.userData.userColstarData.bStrategyReward) refuse(ALREADY);
      changeOwnWar(player, { bStrategyReward: 1 });
      return {
        rewardArr: player.gain([
          { id: DIAMOND, num: 100 },
          { id: WAR_TICKET, num: 2 },
        ]),
      };
    },
  },

  tables: {
    colstarStrategy: PAGES.map((_, i) => ({
      id: i + 1,
      title: `colstar_page${i + 1}`,
      txt: `colstar_pageText${i + 1}`,
    })),
    colstarConfig: table(
      ['id', 'value'],
      [['colstar_reward', [DIAMOND, GOLD, WAR_TICKET, 1102, 1022].map((id) => ({ id, num: 1 }))]],
    ),
  },

  texts: {
    ...Object.fromEntries(
      PAGES.flatMap(([title, words], i) => [
        [`colstar_page${i + 1}`, title],
        [`colstar_pageText${i + 1}`, words],
      ]),
    ),
    '5_colstar_55': ['本月战争：{0}月{1}日{2}时起', 'This month’s war: from {0}/{1}, {2}:00'],
  },

  codes: { [ALREADY]: ['奖励已领取', 'You have claimed this already'] },
});
