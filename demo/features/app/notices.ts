import { feature } from '../../feature';

/*
 * What the notice board announces, in each language.
 */

const NOTICES = {
  cn: [
    [
      '停机维护公告',
      '指挥官：\r\n显示“维护”的服务器正在停机维护，期间无法登录。\r\n你的进度不会受到影响，维护结束后即可继续。\r\n感谢你的理解与支持！',
    ],
    ['新机体登场', '夜枭、星弦加入舰队！\r\n两台机体都可以在“招募”中获得。'],
    ['公平竞技说明', '为维护公平的游戏环境，请勿使用任何第三方工具。\r\n违规账号将视情节被限制登录。'],
  ],
  en: [
    [
      'Maintenance',
      'Commander,\r\na server that is marked “Down” is being maintained, and nobody can log in.\r\nYour progress is safe, and you can go on right afterwards.\r\nThank you for your patience!',
    ],
    ['New units', 'Night Owl and Starstring have joined the fleet!\r\nBoth can be drawn under “Recruit”.'],
    ['Fair play', 'Please use no third-party tools.\r\nAccounts that do are locked.'],
  ],
} as const;

export default feature({
  http: {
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
});
