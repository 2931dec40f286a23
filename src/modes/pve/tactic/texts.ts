/*
 * Adds the bilingual texts of the tactic mode to the language manager when the module is imported;
 * nothing is exported.
 */
import { i18nMgr } from '@/core/i18nMgr';

// The place within a pair decides the language: Chinese first, then English. A new entry in the
// wrong order shows up swapped, and screens refer to these texts by key.
i18nMgr.addOwnTexts({
  '5_pveTactic_1': [
    '接下来的楼层难度提升：机体将独自作战，增援机器人、伴随机器人与驾驶员不再生效。',
    'The floors ahead are harder: units fight alone, without support robots, companions and drivers.',
  ],
  '5_pveTactic_2': ['难度提升', 'Harder floors'],
  '5_pveTactic_23': ['敌方削弱', 'Weakened enemies'],
  tactic_first: ['首通玩家', 'First to pass'],
  tactic_all: ['历层首通', 'All floors'],
  tactic_none: ['尚无人通过', 'Nobody yet'],
  tactic_queue1: ['第1队', 'Team 1'],
  tactic_queue2: ['第2队', 'Team 2'],
  tactic_queue3: ['第3队', 'Team 3'],
  tactic_lineUp: ['编队', 'Line-up'],
  tactic_skip: ['跳过战斗', 'Skip battles'],
  tactic_look: ['奖励', 'Rewards'],
  tactic_hard: ['困难', 'Hard'],
  tactic_alone: ['机器人与驾驶员无效', 'No robots, no drivers'],
  tactic_order: ['出战顺序', 'Order of the teams'],
  tactic_gear: ['装备分配', 'Who wears what'],
  tactic_gearHint: [
    '每个位置的机体使用右侧机体的装备',
    'The unit at each place wears the gear of the one at the right',
  ],
});
