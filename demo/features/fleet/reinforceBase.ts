import { sumAttr } from '@/units/data/attributes';
import { amounts, int, listOf, orNull, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount } from '../../player';
import { shop } from '../economy/shops';
import { baseAt, industryAt, MAX_STAR, partOf, ROBOTS, robotOf, shareAt } from './reinforce';
import { TICKET } from './reinforceDraws';
import { SUPPORT_HUB } from './supplies';

/*
 * What the reinforcement robots do for the player beside their battles: their base, their bonds, and what is left of
 * their material.
 */

declare module '../../player' {
  interface UserData {
    reinforceCultivateData: {
      baseLevel: number;
      teamDataMap: Record<string, { bActive: number; level: number }>;
    };
  }
}

const [AT_TOP, NOT_READY] = [13002, 13003];
const [PLATES, CHIPS] = [38, 37];
const TOP = 40;
/** What one part gives, by the quality of its robot. */
const yieldOf = (quality: number): number => 2 * (quality - 2);

const stuff = materials(
  ['用于发展增援基地。', 'For the base of the support robots.'],
  [
    [PLATES, 4, 'plate_base', '基地构件', 'Base plate', 1_900],
    [CHIPS, 5, 'module_resolve', '增援模块', 'Support module', 240],
  ],
);

shop(106, {
  table: 'shopReinforce',
  name: ['增援商店', 'Support'],
  coins: [CHIPS],
  goods: [
    [TICKET, 1, CHIPS, 90, 10],
    [PLATES, 50, CHIPS, 40, 20],
    ...ROBOTS.map(([robot, quality]) => [partOf(robot), 5, CHIPS, 15 * quality, 4] as const),
  ],
});

const costOf = (level: number): ItemAmount[] => [{ id: PLATES, num: 20 + level * 10 }];

const BONDS = [
  // robots, names, what it adds at level 0 and with each level
  [7101, 7103, '铁壁与蜂群', 'Turret and swarm', { atk_per: 100, add_atk: 40 }],
  [7102, 7104, '天空哨戒', 'Watch of the sky', { hp_max_per: 120, add_hp: 300 }],
  [7105, 7106, '静默突袭', 'Silent raid', { damage: 60 }],
  [7107, 7108, '后勤纵队', 'Supply column', { damage_r: 60, add_hp: 200 }],
] as const;
const BONUSES = ['add_hp', 'add_atk', 'hp_max_per', 'atk_per', 'damage', 'damage_r'] as const;

/** What a bond adds to all units. */
const bondAt = (bonus: Partial<Record<string, number>>, star: number) =>
  Object.fromEntries(BONUSES.map((key) => [key, (bonus[key] ?? 0) * (star + 1)]));
/** What the level of the reinforcements does for all units, and what that of the base does. */
const supportAt = (lev: number) => ({ atk_per: 20 * lev, hp_max_per: 20 * lev, speed: lev });
const bonusAt = (lev: number): number => 15 * lev;

addsInFights('heroAttr', (_unit, { data: { userData } }) => {
  const bonus = bonusAt(userData.reinforceCultivateData.baseLevel);
  return sumAttr([supportAt(userData.reinforceData.level), { atk_per: bonus, def_per: bonus, hp_max_per: bonus }]);
});
addsInFights('reinforceAttr', (_unit, { data: { userData } }) => {
  const { teamDataMap } = userData.reinforceCultivateData;
  const bonds = BONDS.map(([, , , , bonus], i) => {
    const { bActive, level } = teamDataMap[i + 1] ?? {};
    return bActive ? bondAt(bonus, level ?? 0) : {};
  });
  return sumAttr(bonds);
});

export default feature({
  sample: () => ({
    bagData: stuff.bag,
    userData: { reinforceCultivateData: { baseLevel: 25, teamDataMap: { 1: { bActive: 1, level: 2 } } } },
  }),

  routes: {
    'game.reinforceHandler.baseLevelUp'(player) {
      const { baseLevel } = player.data.userData.reinforceCultivateData;
      if (baseLevel >= TOP) refuse(AT_TOP);
      player.spend(costOf(baseLevel));
      player.changeUser({ reinforceCultivateData: { baseLevel: baseLevel + 1 } });
      tell(player, Deed.developRobot);
    },

    'game.reinforceHandler.setReinforceOrder': takes(
      { reinforceIdList: listOf(orNull(int)) },
      (player, { reinforceIdList }) => {
        const [first, ...others] = player.data.userData.commonCountData?.atkAndDefMap?.['1-1'] ?? [];
        player.changeUser({
          commonCountData: { atkAndDefMap: { '1-1': [{ heroIdAliasList: [], ...first, reinforceIdList }, ...others] } },
        });
      },
    ),

    'game.reinforceHandler.teamActive': takes({ team: int }, (player, { team }) => {
      const [one, other] = BONDS[team - 1];
      // It would lose its levels.
      if (player.data.userData.reinforceCultivateData.teamDataMap[team]?.bActive) refuse(NOT_READY);
      if (!robotOf(player, one) || !robotOf(player, other)) refuse(NOT_READY);
      player.changeUser({ reinforceCultivateData: { teamDataMap: { [team]: { bActive: 1, level: 0 } } } });
    }),

    'game.reinforceHandler.teamLevelUp': takes({ team: int }, (player, { team }) => {
      const [one, other] = BONDS[team - 1];
      const { level = 0 } = player.data.userData.reinforceCultivateData.teamDataMap[team] ?? {};
      const lowest = Math.min(...[one, other].map((robot) => robotOf(player, robot)?.star ?? 0));
      if (lowest <= level) refuse(NOT_READY);
      player.changeUser({ reinforceCultivateData: { teamDataMap: { [team]: { level: level + 1 } } } });
      tell(player, Deed.developRobot);
    }),

    'game.reinforceHandler.resolve': takes({ itemArr: amounts }, (player, { itemArr }) => {
      player.spend(itemArr);
      const num = itemArr.reduce((sum, item) => {
        const [, quality] = ROBOTS.find(([robot]) => partOf(robot) === item.id)!;
        return sum + item.num * yieldOf(quality);
      }, 0);
      return { rewardArr: player.gain([{ id: CHIPS, num }]) };
    }),
  },

  tables: {
    // Only dismantling brings something there.
    item: stuff.tables.item.map((row) => (row.id === CHIPS ? { ...row, obtain: [SUPPORT_HUB] } : row)),
    reinforce_Config: [
      {
        id: 1,
        lev: [
          [1, 10],
          [2, 20],
          [3, 30],
          [4, 40],
        ],
        empty: [
          [1, 1],
          [2, 2],
          [3, 3],
          [4, 4],
        ],
      },
    ],
    reinforce_lev: Array.from({ length: TOP + 1 }, (_, lev) => ({
      lev,
      ...supportAt(lev),
      dam_up_per: industryAt(lev),
      ...baseAt(lev),
      value: [],
      reinforce_convert: shareAt(lev),
      hero_convert: bonusAt(lev),
      cost: lev ? costOf(lev - 1) : [],
    })),
    reinforce_team: BONDS.flatMap(([one, other], i) =>
      [one, other].map((id) => ({ id, team: i + 1, team_name: `reinforce_bond${i + 1}` })),
    ),
    reinforce_team_star: BONDS.flatMap(([, , , , bonus], i) =>
      Array.from({ length: MAX_STAR + 1 }, (_, star) => ({
        team: i + 1,
        star,
        ...bondAt(bonus, star),
      })),
    ),
    reinforce_decompose: ROBOTS.map(([id, quality]) => ({
      id: partOf(id),
      item: [{ id: CHIPS, num: yieldOf(quality) }],
    })),
  },

  codes: {
    [AT_TOP]: ['已达到最高等级', 'Highest level reached'],
    [NOT_READY]: ['增援机器人未满足条件', 'The robots are not ready for that'],
  },

  texts: {
    ...stuff.texts,
    [`item_${CHIPS}_text`]: ['用于在增援商店兑换物品。', 'Pays for goods in the support shop.'],
    ...Object.fromEntries(BONDS.map(([, , cn, en], i) => [`reinforce_bond${i + 1}`, [cn, en] as const])),
    reinforce_6: ['增援基地{0}阶开放', 'Base stage {0}'],
    reinforce_11: ['确定', 'Confirm'],
    reinforce_12: ['替换', 'Replace'],
    reinforce_17: ['基地{0}阶', 'Stage {0}'],
    reinforce_18: ['增援转化率：{0}', 'Share of the robots’ strength: {0}'],
    reinforce_19: ['机体加成率：{0}', 'Bonus for all units: {0}'],
    reinforce_28: ['等级上限：{0}', 'Up to level {0}'],
    reinforce_71: [
      '消耗材料提升增援基地，可开放更多增援位，并强化全部机体。基地属性包含所有增援机器人星级属性的一部分，并加入出战机器人的火力、护盾与维修。',
      'Raise the base to open more support slots and to strengthen all units. The base has a share of what all support robots have, and adds it to their fire, shields and repairs.',
    ],
    reinforce_72: ['在此招募增援机器人。', 'Draw support robots here.'],
    reinforce_73: [
      '同时拥有一组增援机器人即可激活羁绊，为全部机体提供加成。两台机器人的星级都高于羁绊等级时可继续提升。',
      'Own both robots of a bond to activate it: it strengthens all units. It can be raised while both robots have more stars than it has levels.',
    ],
    reinforce_74: [
      '将多余的机器人组件分解为增援模块。一键分解会选出已满星的史诗与传说机器人的全部组件。',
      'Dismantle surplus parts for support modules. “All surplus” takes the parts of epic and legendary robots that have all their stars.',
    ],
    '10_reinforce_10011': [
      '分解满星的史诗与传说机器人的全部组件，将获得{0}：',
      'Dismantle all parts of epic and legendary robots with all stars? You will get {0}:',
    ],
    '10_reinforce_10012': [
      '没有满星的史诗或传说机器人的组件',
      'No epic or legendary robot with all its stars has parts left',
    ],
    '10_reinforce_10013': ['请先选择要分解的组件', 'Choose what to dismantle first'],
  },
});
