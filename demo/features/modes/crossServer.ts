import { int, listOf, takes } from '../../args';
import { meanLevelOf } from '../../colstar';
import { feature } from '../../feature';

/*
 * Which servers play together.
 */

export default feature({
  routes: {
    'game.currencyHandler.getMeanLevelList': takes({ gameIdArr: listOf(int) }, (_player, { gameIdArr }) => ({
      meanLevelArr: gameIdArr.map((gameId) => ({ _id: gameId, meanLevel: meanLevelOf(gameId) })),
    })),
  },

  tables: { public: [{ name: 'cross_Server', value: [[1, 2, 3, 4, 5, 6]] }] },

  texts: {
    Server_desc4: ['平均等级 {0}', 'Average level {0}'],
    Server_desc6: [
      '相连的服务器会在跨服玩法中相遇，等级为该服玩家的平均等级。',
      'Linked servers meet in all that is played across servers. The level is that of their players on average.',
    ],
    '3_commonHelp': ['帮助', 'Help'],
    '3_pvpName1': ['积分赛', 'Points race'],
    '5_pvpTop31': ['巅峰竞技场', 'Summit arena'],
    '5_pveMine_23': ['矿区争夺', 'The mine'],
    '7_activity191': ['星图争霸', 'Star-map war'],
  },
});
