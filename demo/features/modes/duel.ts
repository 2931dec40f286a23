import { feature, table } from '../../feature';

/** The weekly duel between servers, and what the city tells of it and of other rounds that players wait for. */
export default feature({
  tables: {
    system_open: table(['id', 'condition', 'icon', 'text'], [[17, 'level=50', '', 'unlock_tip_level']]),
    arena_level_config: table(
      ['name', 'value'],
      [
        ['start_time', [1, 0, 0]],
        ['fighting_time', [6, 12, 0]],
        ['fighting_course', [3, 3, 2]],
        ['course_time', [900]],
      ],
    ),
  },
  texts: {
    '5_pvpDuel2': ['跨服对决进行中', 'The duel is on'],
    '5_pvpDuel42': ['{0}进{1}淘汰赛', 'Last {0} to last {1}'],
    '5_pvpDuelSchedule4': ['半决赛', 'Semi-finals'],
    '5_pvpDuelSchedule5': ['总决赛', 'Final'],
    '5_pvpElite7': ['精英锦标赛进行中', 'The elite championship is on'],
    '5_pvpElite24': ['海选赛', 'Preliminaries'],
    '5_pvpElite702': ['{0}强赛', 'Last {0}'],
    '5_pvpElite703': ['总决赛', 'Final'],
    '5_pvpElite705': ['半决赛', 'Semi-finals'],
    '5_pveFASelectSkill_3': ['要塞突击', 'Fortress assault'],
    '5_pveFASelectSkill_6': ['请选择一项支援技能', 'Choose a supply skill'],
  },
});
