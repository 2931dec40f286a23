import { feature, table } from '../../feature';
import { Way } from '../../sources';
import { RECRUITING } from '../player/jumps';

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
const HELPERS = { techId: 1, tacticsType: 1, reinforceIdList: [7101, 7104, null, null], exSkillList: [1, null] };

export default feature({
  sample: () => ({
    bagData: { heroMap: Object.fromEntries(Object.entries(SQUAD).map(([key, combat]) => [key, { combat }])) },
    userData: {
      commonCountData: { atkAndDefMap: { '1-1': [{ heroIdAliasList: Object.keys(SQUAD), ...HELPERS }] } },
      // The first gift of the first purchases is claimed, the others wait.
      fristRechargeData: { 1: { exchargeArr: [1] } },
      dailyDealData: { exchangeArr: [1] },
    },
  }),

  tables: {
    jump: table(
      ['id', 'unlock_id', 'prefabPath', 'parentType', 'icon', 'name'],
      (
        [
          [7, 'syncDataPrefab/syncDataPrefab'],
          [8, 'syncDataPrefab/syncDataPrefab'],
          [Way.arena, 'pvpPrefab/pvpPrefab', 'pvp'],
          [Way.units, 'varkonPrefab/varkonPrefab', 'units'],
          [16, 'mainLinePrefab/mainLinePrefab'],
          [18, 'shopPrefab/shopPrefab'],
          [Way.tasks, 'taskPrefab/taskPrefab', 'task'],
          [Way.friends, 'friendPrefab/friendPrefab', 'friend', 'quick_friend'],
          [27, 'handbookPrefab/handbookMain'],
          [50, 'mailPrefab/mailPrefab'],
          [51, 'rankPrefab/rankPrefab'],
          [Way.carrier, 'carrierPrefab/carrierTeamPrefab', 'carrier'],
          [56, 'pvePrefab/pvePrefab'],
        ] as const
      ).map(
        ([id, path, icon = '', name = icon && `city_${icon}`]) =>
          [id, 0, `mainScene/prefabs/${path}`, 'TopFullScreen', icon, name] as const,
      ),
    ).concat(
      { id: 53, unlock_id: 0, prefabPath: 'mainScene/prefabs/settingPrefab/settingPrefab', parentType: 'Canvas' },
      {
        id: 52,
        unlock_id: 11,
        prefabPath: 'mainScene/prefabs/ActivityPrefab/jincaiActivities/jincaiActivities',
        parentType: 'TopFullScreen',
      },
      { id: 54, unlock_id: 118, prefabPath: 'cmdOpen://guild', parentType: '' },
      {
        id: 10,
        unlock_id: RECRUITING,
        prefabPath: 'mainScene/prefabs/buildPrefab/buildPrefab',
        parentType: 'TopFullScreen',
      },
    ),
    system_open: [{ id: 1108, condition: 'level=2', icon: '', text: 'unlock_tip_level' }],
  },

  texts: {
    nickname: ['星港指挥部', 'Port command'],
    init_player_name: ['新任指挥官', 'New commander'],
    setting_music: ['音乐', 'Music'],
    setting_sound: ['音效', 'Effects'],
    colstar_unlock_rolelv: ['指挥官{0}级开启', 'Opens at commander level {0}'],
    '1_way_2': ['英雄之路 · 启程', 'Hero’s way: departure'],
    '1_way_3': ['英雄之路 · 试炼', 'Hero’s way: trial'],
    '1_way_4': ['英雄之路 · 远征', 'Hero’s way: expedition'],
    '1_way_5': ['英雄之路 · 加冕', 'Hero’s way: crown'],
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
