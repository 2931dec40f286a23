import { feature, type Row } from '../../feature';

/*
 * When features without a file of their own open. One that gets a file takes its row along.
 */

const FEATURES = [
  // id, condition, icon, name, description
  [2, 'level=1', '', '主线', 'Campaign', '', ''],
  [10, 'level=15', '', '红包', 'Red envelopes', '', ''],
  [11, 'level=8', '', '福利活动', 'Welfare events', '', ''],
  [12, 'level=5', '', '充值', 'Top up', '', ''],
  [13, 'level=12', '', '每日充值', 'Daily top-up', '', ''],
  [21, 'level=2', '', '首充礼包', 'First top-up', '', ''],
  [1013, 'level=10', 'gold', '金币兑换', 'Gold exchange', '用星钻兑换金币。', 'Trade diamonds for gold.'],
  [18, 'level=20', '', '巅峰竞技场', 'Summit arena', '', ''],
  [1116, 'level=35', '', '三队竞技场', 'Three-team arena', '', ''],
  [140, 'level=30', '', '第二队', 'Second team', '', ''],
  [141, 'level=50', '', '第三队', 'Third team', '', ''],
  [178, 'level=40', '', '遗物', 'Relics', '', ''],
  [222, 'level=55', '', '变革研究', 'Revolution studies', '', ''],
  [1023, 'level=30', '', '驾驶员', 'Drivers', '', ''],
  [1089, 'level=6', '', '功能预告', 'Feature preview', '', ''],
  [1301, 'level=20 or vip=3', '', '跨服频道', 'Cross-server chat', '', ''],
  [1020, 'level=65', 'altar', '重构祭坛', 'Altar', '分解多余的机体。', 'Dismantle surplus units.'],
] as const;

/** What is missing, in words: a text for each kind of progress. */
const tipOf = (condition: string): string => `unlock_tip_${condition.match(/^\w+/)}`;

export default feature({
  tables: {
    system_open: FEATURES.map(
      ([id, condition, icon]): Row => ({
        id,
        condition,
        icon,
        text: tipOf(condition),
        sys_name: `unlock_name_${id}`,
        sys_desc: `unlock_desc_${id}`,
      }),
    ),
  },

  // What nobody has said anything about is open from the start.
  defaults: {
    system_open: Array.from({ length: 3000 }, (_, id): Row => ({ id, condition: 'level=1', icon: '', text: '' })),
  },

  texts: {
    unlock_tip_level: ['指挥官等级达到 {0} 级后开放', 'Opens at commander level {0}'],
    unlock_tip_chapters: ['通关主线 {0}-{1} 后开放', 'Opens after stage {0}-{1} of the campaign'],
    ...Object.fromEntries(FEATURES.map(([id, , , cn, en]) => [`unlock_name_${id}`, [cn, en]])),
    ...Object.fromEntries(FEATURES.map(([id, , , , , cn, en]) => [`unlock_desc_${id}`, [cn, en]])),
  },
});
