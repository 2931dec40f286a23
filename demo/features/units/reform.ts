import { mergeAttr } from '@/units/data/attributes';
import { int, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, type ItemAmount, type Player } from '../../player';

/*
 * The reforms that players learn in the lab of their guild: groups of skills, each with a row for every level.
 */

const NOT_YET = 10_041;

export const REFORM_CELL = 23_001;
export const REFORM_CHIP = 23_002;

const stuff = materials(
  ['在公会改造实验室中学习改造技能。', 'For learning reforms in the guild’s lab.'],
  [
    [REFORM_CELL, 4, 'core_reform', '改造核心', 'Reform core', 260],
    [REFORM_CHIP, 5, 'chip_reform', '改造芯片', 'Reform chip', 18],
  ],
);

interface Group {
  type: number;
  kind: number;
  names: readonly [cn: string, en: string];
  attribute: string;
  levels: number;
  pre?: readonly [group: number, level: number];
  sum?: readonly [type: number, kind: number, total: number];
}

const ATTRIBUTES = [
  // attack, defence, support
  [
    'atk',
    ['火控校准', 'Fire control'],
    ['弹道优化', 'Ballistics'],
    ['高能弹药', 'Hot rounds'],
    ['过载核心', 'Overload'],
    ['歼灭协议', 'Annihilation'],
  ],
  [
    'def',
    ['装甲强化', 'Armour'],
    ['能量护盾', 'Shield'],
    ['冲击吸收', 'Damping'],
    ['纳米修复', 'Nanites'],
    ['壁垒协议', 'Bulwark'],
  ],
  [
    'hp_max',
    ['动力调校', 'Drive'],
    ['散热系统', 'Cooling'],
    ['战术链路', 'Datalink'],
    ['应急电源', 'Reserve power'],
    ['远征协议', 'Expedition'],
  ],
] as const;
const ADDED = [
  ['追击指令', 'Pursuit'],
  ['压制射击', 'Suppression'],
  ['电磁干扰', 'Jamming'],
  ['烟幕掩护', 'Smoke'],
  ['协同打击', 'Joint strike'],
  ['快速机动', 'Agility'],
  ['弱点分析', 'Analysis'],
  ['最后防线', 'Last line'],
  ['能量虹吸', 'Siphon'],
  ['无人机群', 'Swarm'],
] as const;
const UPGRADES = [
  ['主动技能强化', 'Active skill'],
  ['被动技能强化Ⅰ', 'Passive skill I'],
  ['被动技能强化Ⅱ', 'Passive skill II'],
  ['被动技能强化Ⅲ', 'Passive skill III'],
] as const;

/** The ends of the tiers of added skills. */
const TIERS = [10, 20, 30];
const [ATTRIBUTE_LEVELS, UPGRADE_LEVELS] = [10, 5];

const GROUPS: Group[] = [
  ...ATTRIBUTES.flatMap(([attribute, ...names], category) =>
    names.map((name, i): Group => {
      const group = { type: 1, kind: category + 1, names: name, attribute, levels: ATTRIBUTE_LEVELS };
      return i ? { ...group, pre: [category * 5 + i, 3] } : group;
    }),
  ),
  ...ADDED.map((names): Group => ({ type: 2, kind: 0, names, attribute: 'atk', levels: TIERS[2]! })),
  ...UPGRADES.map((names, i): Group => {
    return { type: 3, kind: i + 1, names, attribute: '', levels: UPGRADE_LEVELS, sum: [1, 0, 15 * (i + 1)] };
  }),
];

const tierOf = (level: number): number => 1 + TIERS.findIndex((end) => level <= end);

const gainOf = ({ attribute }: Group, level: number) =>
  attribute ? { [attribute]: level * (attribute === 'hp_max' ? 400 : 35) } : {};

const priceOf = ({ type }: Group, level: number): ItemAmount[] => [
  { id: REFORM_CELL, num: 10 + level * 6 },
  ...(type === 1 ? [] : [{ id: REFORM_CHIP, num: 1 + Math.floor(level / 4) }]),
];

const rowsOf = (group: Group, index: number): Row[] =>
  Array.from({ length: group.levels + 1 }, (_, lev) => ({
    id: (index + 1) * 100 + lev,
    group: index + 1,
    type: group.type,
    lev,
    lev_type: group.type === 2 ? tierOf(lev) : group.kind,
    ...{ atk: 0, def: 0, hp_max: 0, speed: 0 },
    ...gainOf(group, lev),
    skill_id: (index + 1) * 100 + lev,
    icon: `reform_${index + 1}`,
    name: `reform_${index + 1}`,
    desc: `reform_desc${group.type}`,
    cost: lev < group.levels ? priceOf(group, lev).map((item) => ({ ...item })) : '',
    pre_group: group.pre ?? '',
    total_lev: group.sum ?? '',
    shop_type: 1,
    return_loss: [{ id: DIAMOND, num: 50 }],
    reset_item: lev ? spent(group, lev).map((item) => ({ ...item })) : [],
  }));

function spent(group: Group, level: number): ItemAmount[] {
  const total = new Map<number, number>();
  for (let lev = 0; lev < level; lev++)
    for (const { id, num } of priceOf(group, lev)) total.set(id, (total.get(id) ?? 0) + num);
  return [...total].map(([id, num]) => ({ id, num: Math.floor(num * 0.8) }));
}

/** What the sample player has learnt: groups and their levels. */
const LEARNT = [
  [1, 6],
  [2, 4],
  [3, 2],
  [6, 5],
  [11, 3],
  [12, 4],
  [16, 14],
  [17, 8],
  [20, 3],
  [26, 1],
] as const;

type Learnt = Record<number, { groupId: number; level: number }>;
const learntBy = (player: Player): Learnt => player.data.userData.reformData as Learnt;

/** What the attribute skills give to all units. */
addsInFights((_unit, player) => {
  const sum = {};
  for (const { groupId, level } of Object.values(learntBy(player))) {
    const group = GROUPS[groupId - 1]!;
    if (group.type === 1) mergeAttr(sum, gainOf(group, level));
  }
  return sum;
});

export default feature({
  sample: () => ({
    userData: {
      reformData: Object.fromEntries(LEARNT.map(([groupId, level]) => [groupId, { groupId, level }])),
    },
    bagData: stuff.bag,
  }),

  routes: {
    'game.reformHandler.upGroupLevel': takes({ groupId: int }, (player, { groupId }) => {
      const group = GROUPS[groupId - 1] ?? refuse(NOT_YET);
      const level = learntBy(player)[groupId]?.level ?? 0;
      const [before, needed] = group.pre ?? [0, 0];
      if (level >= group.levels || (before && (learntBy(player)[before]?.level ?? 0) < needed)) refuse(NOT_YET);
      player.spend(priceOf(group, level));
      player.changeUser({ reformData: { [groupId]: { groupId, level: level + 1 } } });
    }),

    'game.reformHandler.resetReform': takes({ groupId: int }, (player, { groupId }) => {
      const group = GROUPS[groupId - 1] ?? refuse(NOT_YET);
      const level = learntBy(player)[groupId]?.level ?? refuse(NOT_YET);
      player.spend([{ id: DIAMOND, num: 50 }]);
      player.changeUser({ reformData: { [groupId]: { level: 0 } } });
      return { rewards: player.gain(spent(group, level)) };
    }),
  },

  tables: {
    ...stuff.tables,
    reform: GROUPS.flatMap(rowsOf),
    reform_maxlev: [
      ...[1, 2, 3].map((lev_type) => ({ type: 1, lev_type, max_lev: ATTRIBUTE_LEVELS })),
      ...TIERS.map((max_lev, i) => ({ type: 2, lev_type: i + 1, max_lev })),
      ...[1, 2, 3, 4].map((lev_type) => ({ type: 3, lev_type, max_lev: UPGRADE_LEVELS })),
    ],
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(GROUPS.map(({ names }, i) => [`reform_${i + 1}`, names])),
    reform_desc1: ['提升全体机体的属性，等级越高效果越强。', 'Strengthens all units, more with each level.'],
    reform_desc2: [
      '机体可以携带的附加技能，每十级进入新的阶段。',
      'An extra skill for units, with a new tier every ten levels.',
    ],
    reform_desc3: ['强化机体自身的技能效果。', 'Strengthens a skill that units have.'],
    '6_reform_10016': ['Lv.{0}', 'Lv.{0}'],
    '6_reform_10031': ['攻击改造', 'Attack'],
    '6_reform_10032': ['防御改造', 'Defence'],
    '6_reform_10033': ['支援改造', 'Support'],
    '6_reform_10052': ['第一阶段', 'First tier'],
    '6_reform_10053': ['第二阶段', 'Second tier'],
    '6_reform_10054': ['第三阶段', 'Third tier'],
    '6_reform_10057': ['已关闭自动购买', 'Missing material is no longer bought'],
    '6_reform_10065': ['尚未满足升级条件', 'The conditions are not met yet'],
  },

  codes: { [NOT_YET]: ['尚未满足升级条件', 'The conditions are not met yet'] },
});
