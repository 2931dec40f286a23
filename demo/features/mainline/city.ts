import { feature, table } from '../../feature';

/*
 * The main city: where its buttons lead, and what it tells of.
 */

declare module '../units/units' {
  interface UnitRecord {
    combat?: number;
  }
}

/** The main line-up, with the combat that its units have. */
const SQUAD = { h_1: 412_600, h_2: 398_150, h_3: 371_480, h_4: 290_060, h_5: 276_900 };

export default feature({
  sample: () => ({
    bagData: { heroMap: Object.fromEntries(Object.entries(SQUAD).map(([key, combat]) => [key, { combat }])) },
    userData: {
      commonCountData: { atkAndDefMap: { '1-1': [{ heroIdAliasList: Object.keys(SQUAD) }] } },
      // The first gift of the first purchases is claimed, the others wait.
      fristRechargeData: { 1: { exchargeArr: [1] } },
      dailyDealData: { exchangeArr: [1, 2] },
    },
  }),

  begin: () => ({ userData: { fristRechargeData: {}, dailyDealData: { exchangeArr: [] } } }),

  tables: {
    jump: table(
      ['id', 'unlock_id', 'prefabPath', 'parentType'],
      (
        [
          [1, 'bagPrefab/bagPrefab'],
          [8, 'syncDataPrefab/syncDataPrefab'],
          [10, 'buildPrefab/buildPrefab'],
          [11, 'pvpPrefab/pvpPrefab'],
          [12, 'varkonPrefab/varkonPrefab'],
          [16, 'mainLinePrefab/mainLinePrefab'],
          [18, 'shopPrefab/shopPrefab'],
          [19, 'taskPrefab/taskPrefab'],
          [25, 'friendPrefab/friendPrefab'],
          [27, 'handbookPrefab/handbookMain'],
          [50, 'mailPrefab/mailPrefab'],
          [51, 'rankPrefab/rankPrefab'],
          [52, 'ActivityPrefab/jincaiActivities/jincaiActivities'],
          [55, 'carrierPrefab/carrierTeamPrefab'],
          [56, 'pvePrefab/pvePrefab'],
        ] as const
      ).map(([id, path]) => [id, 0, `mainScene/prefabs/${path}`, 'TopFullScreen'] as const),
    ).concat(
      { id: 53, unlock_id: 0, prefabPath: 'mainScene/prefabs/settingPrefab/settingPrefab', parentType: 'Canvas' },
      { id: 54, unlock_id: 118, prefabPath: 'cmdOpen://guild', parentType: '' },
    ),
    system_open: table(
      ['id', 'condition', 'icon', 'text'],
      [
        [118, 'level=14', '', 'unlock_tip_level'],
        [1108, 'level=2', '', 'unlock_tip_level'],
      ],
    ),
  },

  texts: {
    nickname: ['星港指挥部', 'Port command'],
    init_player_name: ['新任指挥官', 'New commander'],
    setting_title: ['设置', 'Settings'],
    setting_music: ['音乐', 'Music'],
    setting_sound: ['音效', 'Effects'],
    setting_voice: ['语音', 'Voices'],
    setting_language: ['语言 / Language', '语言 / Language'],
    setting_logout: ['退出登录', 'Log out'],
    setting_logoutAsk: ['确定退出登录吗？', 'Do you want to log out?'],
    city_recharge: ['充值', 'Top up'],
    city_limited: ['限时活动', 'Limited'],
    city_highlights: ['精彩活动', 'Highlights'],
    city_points: ['积分好礼', 'Points'],
    city_opening: ['开服活动', 'Opening'],
    city_dragonBoat: ['端午庆典', 'Dragon boats'],
    city_sevenDays: ['七日活动', 'Seven days'],
    city_newWelfare: ['新福利', 'Gifts'],
    city_newHero: ['新机体', 'New unit'],
    city_nationalDay: ['国庆庆典', 'National day'],
    city_christmas: ['圣诞庆典', 'Christmas'],
    city_newYears: ['元旦庆典', 'New year'],
    city_springFestival: ['春节庆典', 'Spring feast'],
    city_lantern: ['元宵灯会', 'Lanterns'],
    city_springOuting: ['春日踏青', 'Spring outing'],
    city_labourDay: ['劳动节', 'Labour day'],
    city_summer: ['夏日庆典', 'Summer'],
    city_qixi: ['七夕庆典', 'Star lovers'],
    city_midAutumn: ['中秋庆典', 'Mid-autumn'],
    city_halloween: ['万圣之夜', 'Halloween'],
    city_blackFive: ['黑色星期五', 'Black Friday'],
    city_anniversary: ['周年庆典', 'Anniversary'],
    city_trial: ['试用机体', 'Trial'],
    city_starMap: ['星图争霸', 'Star map'],
    city_download: ['下载应用', 'Get the app'],
    city_gotoApp: ['专属客服', 'Service'],
    colstar_unlock_rolelv: ['指挥官{0}级开启', 'Opens at commander level {0}'],
    city_units: ['机体', 'Units'],
    city_carrier: ['母舰', 'Carrier'],
    city_recruit: ['招募', 'Recruit'],
    city_bag: ['仓库', 'Storage'],
    city_handbook: ['图鉴', 'Atlas'],
    city_sync: ['同步', 'Sync'],
    city_guild: ['公会', 'Guild'],
    city_shop: ['商店', 'Shop'],
    city_task: ['任务', 'Missions'],
    city_mainline: ['主线', 'Campaign'],
    city_base: ['返回基地', 'Back to base'],
    city_pve: ['挑战', 'Trials'],
    city_pvp: ['竞技', 'Arena'],
    city_chat: ['频道里静悄悄的，去打个招呼吧', 'All quiet here. Say hello!'],
    city_preview: ['功能预告', 'Coming up'],
    city_welfare: ['福利', 'Events'],
    city_firstPay: ['首充礼包', 'First buy'],
    city_dailyRecharge: ['每日充值', 'Daily buy'],
    city_specialGift: ['特惠礼包', 'Special'],
    city_starGift: ['星光礼包', 'Starlight'],
    city_redGift: ['红包', 'Envelopes'],
    '1_way_2': ['英雄之路 · 启程', 'Hero way: departure'],
    '1_way_3': ['英雄之路 · 试炼', 'Hero way: trial'],
    '1_way_4': ['英雄之路 · 远征', 'Hero way: expedition'],
    '1_way_5': ['英雄之路 · 加冕', 'Hero way: crown'],
    '5_base_8': [
      '<color=#6fe9f5>[{0}]</color> <color=#ffd27a>{1}</color>：{2}',
      '<color=#6fe9f5>[{0}]</color> <color=#ffd27a>{1}</color>: {2}',
    ],
    '6_chatBase_10002': ['本服', 'Server'],
    '6_chatBase_10003': ['跨服', 'Cross'],
    '6_chatBase_10004': ['私聊', 'Private'],
    '6_chatBase_10005': ['公会', 'Guild'],
    '1_chatBase_10008': ['系统', 'System'],
    '5_notGuild': ['请先加入公会', 'Join a guild first'],
    '5_jumpFailLimitTimeActivity': ['活动尚未开放', 'This event is not open'],
  },
});
