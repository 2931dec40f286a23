import { ENUM_PVE_TYPE as Type } from '@/modes/pve/hub/pveHelper';
import { feature } from '../../feature';
import { DIAMOND, GOLD, type UserData } from '../../player';

/*
 * The hub of the modes against the computer: when they open, and what their cards say.
 */

const UNLOCKS = [
  [103, 18],
  [73, 14],
  [1034, 26],
  [1033, 24],
  [107, 40],
  [1061, 28],
  [208, 60],
] as const;

/** The player's level that opens a mode. */
export const modeLevel = (id: (typeof UNLOCKS)[number][0]): number => UNLOCKS.find(([mode]) => mode === id)![1];

/** What the cards promise; their line is the item's name. */
const REWARDS = [
  [Type.VIR, 1001],
  [Type.BATTLE, 1021],
  [Type.DEMONPALACE, DIAMOND],
  [Type.MEMORYCORRIDOR, 1103],
  [Type.WORLDADVENTURE, GOLD],
  [Type.KNIGHT_EXP, DIAMOND],
  [Type.FORT, 1101],
  [Type.PLANE, DIAMOND],
  [Type.ANNI, 1102],
  [Type.FORTRESS, 1102],
  [Type.BOSSCAMPAIGN, 1102],
  [Type.SNOWSECRET, 1011],
  [Type.KINGDOMTOUR, GOLD],
  [Type.PVP_COLSTAR, DIAMOND],
] as const;

/** The next floor of the phantom hall. */
const layerOf = ({ virtualDrillData }: UserData): number =>
  (virtualDrillData as { progressMap: Record<number, number> }).progressMap[1] ?? 1;

export default feature({
  routes: {
    'game.pveHandler.getList': ({ data }) => ({
      list: [
        { type: Type.VIR, red: 0, layer: layerOf(data.userData) },
        { type: Type.PLANE, red: 1 },
      ],
      record: [],
    }),
  },

  tables: {
    system_open: UNLOCKS.map(([id, level]) => ({
      id,
      condition: `level=${level}`,
      icon: '',
      text: 'unlock_tip_level',
    })),
    fb_config: REWARDS.map(([type, item]) => ({ type, show_reward: [item], show_tips: `item_${item}` })),
    fb_worldboss_config: [{ name: 'free_time_day', value: [3] }],
  },

  texts: {
    '13_pvePhantomHall1': ['幻影大厅', 'Phantom hall'],
    '13_pveMemoryCorridor1': ['记忆回廊', 'Memory corridor'],
    '13_pveKingdomTour1': ['世界冒险', 'World adventure'],
    '13_pveMagicianTrial1': ['法师试炼', 'Magician trial'],
    '13_pveDemonPalace1': ['魔宫', 'Demon palace'],
    '5_knightExp_1': ['骑士远征', 'Knight expedition'],
    knight_btnPveTactic: ['战术演习', 'Tactical exercise'],
    knight_btnCollect: ['收藏室', 'Collection'],
    knight_btnCollectBuild: ['珍藏', 'Collection draws'],
    knight_btnExpeditionTheme: ['远征主题', 'Themes'],
    knight_btnPvpPeak: ['三队竞技场', 'Three-team arena'],
    knight_btnPvpDuel: ['跨服对决', 'Duel'],
    '13_pveSpaceWarp1': ['空间跃迁', 'Space warp'],
    '13_pveForgetLand1': ['遗忘之地', 'Forgotten land'],
    '13_pveTreasureHall1': ['宝库', 'Treasure hall'],
    '13_pveBossCampaign1': ['首领战役', 'Boss campaign'],
    '13_snowSecret1': ['雪域秘境', 'Snow secret'],
    '14_travel_1': ['旅行', 'Travel'],
    '5_colstar_34': ['星图争霸', 'Star-map war'],
    '13_pveBossCampaign10': ['{0}后结束', 'Ends in {0}'],
    '13_pveBossCampaign20': ['{0}后开启', 'Opens in {0}'],
    '13_pveTreasureHall12': ['第{0}关', 'Level {0}'],
    '4_MA1': ['剩余次数 {0}', 'Tries left {0}'],
    // Before, between and after the days of championships, campaigns and seasons.
    '5_pvpElite700': ['暂未进行', 'Not going on now'],
    colstar_open_time: ['你的服务器尚未加入争霸', 'Your server takes no part yet'],
    '5_colstar_56': ['{0}天{1}小时后开战', 'War in {0}d {1}h'],
    '5_colstar_57': ['{0}小时{1}分后开战', 'War in {0}h {1}m'],
    '5_colstar_58': ['{0}分{1}秒后开战', 'War in {0}m {1}s'],
    '5_colstar_59': ['剩余{0}天{1}小时', '{0}d {1}h left'],
    '5_colstar_60': ['剩余{0}小时{1}分', '{0}h {1}m left'],
    '5_colstar_61': ['剩余{0}分{1}秒', '{0}m {1}s left'],
  },
});
