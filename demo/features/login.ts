import { feature } from '../feature';

/*
 * The first state of features that have no file of their own yet. A feature that gets one takes its route along.
 */

export default feature({
  sample: ({ uid }) => {
    const threadPro = uid.startsWith('cadet') ? [1, 1] : uid.startsWith('new') ? [2, 1] : [8, 4];
    const threadId = 10_000 + threadPro[0]! * 100 + threadPro[1]!;
    return {
      userData: { threadData: { threadId, threadPro, recodeMap: {}, campMap: {}, branchMap: {}, waveValue: 35 } },
    };
  },

  routes: {
    'game.threadHandler.getList': ({ data }) => ({ model: data.userData.threadData }),
    'game.luckyDrawHandler.getMsg': () => ({ drawData: {} }),
    'game.userHandler.getLevelFundData': () => ({ levelFundData: {} }),
    'game.rankHandler.getRankRewardList': () => ({}),
    'game.warMakesHandler.warMakesList': () => ({ warMakesInfo: {} }),
    'game.midasHandler.flush': () => ({}),
  },

  texts: {
    '3_common4': ['网络连接已断开，正在重新连接…', 'The connection was lost, reconnecting…'],
    '3_common5': ['重新连接失败，请重新进入游戏', 'Reconnecting failed, please restart the game'],
    '3_common8': ['您的账号已在别处登录', 'Your account was logged in somewhere else'],
  },
});
