import { feature } from '../feature';

/*
 * What the client asks for before and during login: game servers, notices, and the first state of features that
 * have no file of their own yet. A feature that gets one takes its route along.
 */

const DAY = 86_400_000;
const [FLUENT, FULL, MAINTAIN, NOT_OPEN] = [1, 2, 3, 4];

const SERVERS = [
  { gameId: 6, area: '5-7', status: FLUENT, newServerTag: 1, age: 1, name: ['6服 破晓', 'S6 Daybreak'] },
  { gameId: 5, area: '5-7', status: FLUENT, newServerTag: 1, age: 9, name: ['5服 极光', 'S5 Aurora'] },
  { gameId: 4, area: '1-4', status: MAINTAIN, newServerTag: 0, age: 33, name: ['4服 深空', 'S4 Deep Space'] },
  { gameId: 3, area: '1-4', status: FULL, newServerTag: 0, age: 61, name: ['3服 星门', 'S3 Stargate'] },
  { gameId: 2, area: '1-4', status: FULL, newServerTag: 0, age: 70, name: ['2服 远航', 'S2 Voyage'] },
  { gameId: 1, area: '1-4', status: FLUENT, newServerTag: 0, age: 80, name: ['1服 启程', 'S1 Departure'] },
  { gameId: 7, area: '5-7', status: NOT_OPEN, newServerTag: 0, age: -3, name: ['7服 新星', 'S7 Nova'] },
] as const;

const entry = ({ gameId, status, newServerTag }: (typeof SERVERS)[number]) => ({ gameId, status, newServerTag });

const NOTICES = {
  cn: [
    ['停机维护公告', '各位指挥官：\r\n服务器将于周四 05:00 至 07:00 进行维护。\r\n维护后将发放星钻 ×300 作为补偿。'],
    ['新机体登场', '夜枭、星弦限时招募开启！\r\n活动期间获得概率提升。'],
    ['公平竞技说明', '请勿使用第三方工具。\r\n违规账号将被限制登录。'],
  ],
  en: [
    [
      'Maintenance',
      'Commanders,\r\nthe servers are down on Thursday from 05:00 to 07:00.\r\nEveryone receives 300 star diamonds.',
    ],
    [
      'New units',
      'Night Owl and Starstring can be recruited for a limited time.\r\nTheir chances are raised during the event.',
    ],
    ['Fair play', 'Please use no third-party tools.\r\nAccounts that do are locked.'],
  ],
} as const;

export default feature({
  sample: ({ uid }) => {
    const threadPro = uid.startsWith('new') ? [2, 1] : [8, 4];
    const threadId = 10_000 + threadPro[0]! * 100 + threadPro[1]!;
    return {
      userData: { threadData: { threadId, threadPro, recodeMap: {}, campMap: {}, branchMap: {}, waveValue: 35 } },
    };
  },

  http: {
    /** The server groups in tab order, the servers where the account has a role, and when each server opened. */
    '/api/get_server_list': () => ({
      code: 200,
      result: {
        groups: [
          { area: 'role', serverList: SERVERS.filter(({ gameId }) => gameId === 1).map(entry) },
          { area: 'recommend', serverList: SERVERS.filter(({ gameId }) => gameId === 6).map(entry) },
          ...[...new Set(SERVERS.map(({ area }) => area))].map((area) => ({
            area,
            serverList: SERVERS.filter((server) => server.area === area).map(entry),
          })),
        ],
        roles: [1],
        openTimes: Object.fromEntries(SERVERS.map(({ gameId, age }) => [gameId, Date.now() - age * DAY])),
      },
    }),

    '/api/get_notice_board': ({ group }) => ({
      code: 200,
      message: Object.fromEntries(
        NOTICES[group === 'en' ? 'en' : 'cn'].map(([title, content], i) => [
          `notice_${i + 1}`,
          { title, content, imgTab: i + 1, time: 1_760_000_000 + i, sort: i + 1 },
        ]),
      ),
    }),
  },

  routes: {
    'game.threadHandler.getList': ({ data }) => ({ model: data.userData.threadData }),
    'game.guildHandler.getMyGuildMsg': () => ({}),
    'game.currencyHandler.getBattlingList': () => ({ list: [] }),
    'game.activityHandler.getList': () => ({ activityList: [] }),
    'game.tacticsHandler.list': () => ({}),
    'game.luckyDrawHandler.getMsg': () => ({ drawData: {} }),
    'game.userHandler.getLevelFundData': () => ({ levelFundData: {} }),
    'game.rankHandler.getRankRewardList': () => ({}),
    'game.warMakesHandler.warMakesList': () => ({ warMakesInfo: {} }),
    'game.midasHandler.flush': () => ({}),
  },

  texts: {
    ...Object.fromEntries(SERVERS.map(({ gameId, name }) => [`server_${gameId}`, name])),
    '3_loginVersion': ['版本号：{0}', 'Version {0}'],
    '3_loginServerNull': ['请选择服务器', 'Choose a server'],
    '3_login3': ['请先阅读并同意用户协议和隐私政策', 'Please accept the user agreement and the privacy policy first'],
    '3_login5': ['请先选择服务器', 'Please choose a server first'],
    '3_login6': ['我的角色', 'My roles'],
    '3_login7': ['推荐', 'Recommended'],
    '3_login8': ['{0}区', 'Zone {0}'],
    '3_common4': ['网络连接已断开，正在重新连接…', 'The connection was lost, reconnecting…'],
    '3_common5': ['重新连接失败，请重新进入游戏', 'Reconnecting failed, please restart the game'],
    '3_common8': ['您的账号已在别处登录', 'Your account was logged in somewhere else'],
  },
});
