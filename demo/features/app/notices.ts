import { feature } from '../../feature';

/*
 * What the notice board announces, in each language.
 */

const NOTICES = {
  cn: [
    [
      '停机维护公告',
      '各位指挥官：\r\n服务器将于周四 05:00 至 07:00 进行停机维护，期间无法登录游戏。\r\n维护结束后，全体指挥官将通过邮件收到星钻 ×300 作为补偿。\r\n感谢您的理解与支持！',
    ],
    [
      '新机体登场',
      '夜枭、星弦限时招募开启！\r\n· 活动期间，两台机体的招募概率提升。\r\n· 首次招募成功可额外获得突破素材。\r\n活动时间：即日起至下周日 23:59。',
    ],
    ['公平竞技说明', '为维护公平的游戏环境，请勿使用任何第三方工具。\r\n违规账号将视情节被限制登录。'],
  ],
  en: [
    [
      'Maintenance',
      'Commanders,\r\nthe servers are down for maintenance on Thursday from 05:00 to 07:00.\r\nAfterwards everyone receives 300 star diamonds by mail.\r\nThank you for your patience!',
    ],
    [
      'New units',
      'Night Owl and Starstring can be recruited for a limited time!\r\n· Their chances are raised during the event.\r\n· Your first success brings extra breakthrough materials.\r\nUntil next Sunday, 23:59.',
    ],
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
