import { mergeAttr } from '@/units/data/attributes';
import { int, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { actsInFights, atLevel, filled, type NamedAbility } from '../../battle/effects';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, type ItemAmount, type Player } from '../../player';
import { ATTRIBUTES as ATTRIBUTE_NAMES } from '../player/attributes';

/*
 * The reforms that players learn in the lab of their guild: groups of skills, each with a row for every level.
 */

const NOT_YET = 10_041;
const NEEDED = 10_042;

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
  /** It strengthens all units, … */
  attribute: string;
  /** … or acts for those that have it. */
  skill?: NamedAbility;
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

/**
 * A unit has one of these. What its attacks leave on others stays for a second round: in the first these may have had
 * their turns.
 */
const ADDED: readonly NamedAbility[] = [
  {
    names: ['追击指令', 'Pursuit'],
    text: ['有{0}%的概率再攻击一次。', 'Attacks once more with a chance of {0}%.'],
    does: { what: 'again', by: 'x+5' },
  },
  {
    names: ['压制射击', 'Suppression'],
    text: ['攻击使目标的攻击降低{0}%，持续两回合。', 'Its attacks take {0}% of the target’s attack for two rounds.'],
    does: { when: 'hit', what: 'atk', lowers: true, whom: 'target', by: 'x/2+5', lasts: 2 },
  },
  {
    names: ['电磁干扰', 'Jamming'],
    text: ['攻击使目标的速度降低{0}%，持续两回合。', 'Its attacks take {0}% of the target’s speed for two rounds.'],
    does: { when: 'hit', what: 'speed', lowers: true, whom: 'target', by: 'x+5', lasts: 2 },
  },
  {
    names: ['烟幕掩护', 'Smoke'],
    text: ['前两个回合，受到的伤害降低{0}%。', 'Takes {0}% less damage in the first two rounds.'],
    does: { what: 'damageR', by: 'x/2+5', rounds: [1, 2] },
  },
  {
    names: ['协同打击', 'Joint strike'],
    text: [
      '母舰释放技能后，攻击提升{0}%，持续两回合。',
      'After each of the carrier’s skills, its attack rises by {0}% for two rounds.',
    ],
    does: { when: 'ship', what: 'atk', by: 'x/2+5', lasts: 2 },
  },
  {
    names: ['快速机动', 'Agility'],
    text: ['战斗中速度提升{0}%。', 'Is {0}% faster in battle.'],
    does: { what: 'speed', by: 'x+5' },
  },
  {
    names: ['弱点分析', 'Analysis'],
    text: ['对生命低于一半的目标伤害提升{0}%。', 'Deals {0}% more to targets below half their hull.'],
    does: { what: 'damage', by: 'x/2+5', against: { isWeak: true } },
  },
  {
    names: ['最后防线', 'Last line'],
    text: ['生命低于一半时，获得{0}%生命的护盾。', 'Gets a shield of {0}% of its hull when half of that is gone.'],
    does: { when: 'weak', what: 'shield', by: 'x/2+5' },
  },
  {
    names: ['能量虹吸', 'Siphon'],
    text: ['每次攻击后能量恢复{0}点。', 'Each attack brings {0} energy.'],
    does: { when: 'hit', what: 'energy', by: 'x/2+2' },
  },
  {
    names: ['无人机群', 'Swarm'],
    text: ['每回合对全体敌人造成{0}%攻击的伤害。', 'Each round hits all enemies for {0}% of its attack.'],
    does: { when: 'round', what: 'harm', whom: 'enemies', by: 'x/2+5' },
  },
];

/** What each of its skills gains, of which a unit has one. */
export const UPGRADES: readonly NamedAbility[] = [
  {
    names: ['主动技能强化', 'Active skill'],
    text: ['技能伤害提升{0}%', 'Skill damage +{0}%'],
    does: { what: 'skillDamage', by: 'x*4' },
  },
  {
    names: ['被动技能强化Ⅰ', 'Passive skill I'],
    text: ['战斗中攻击提升{0}%', 'Attack +{0}% in battle'],
    does: { what: 'atk', by: 'x*2' },
  },
  {
    names: ['被动技能强化Ⅱ', 'Passive skill II'],
    text: ['战斗中防御提升{0}%', 'Armour +{0}% in battle'],
    does: { what: 'def', by: 'x*4' },
  },
  {
    names: ['被动技能强化Ⅲ', 'Passive skill III'],
    text: ['受到的伤害降低{0}%', 'Damage taken -{0}%'],
    does: { what: 'damageR', by: 'x*2' },
  },
];

/** The ends of the tiers of added skills. */
const TIERS = [10, 20, 30];
const ATTRIBUTE_LEVELS = 10;
export const UPGRADE_LEVELS = 5;

const GROUPS: Group[] = [
  ...ATTRIBUTES.flatMap(([attribute, ...names], category) =>
    names.map((name, i): Group => {
      const group = { type: 1, kind: category + 1, names: name, attribute, levels: ATTRIBUTE_LEVELS };
      return i ? { ...group, pre: [category * 5 + i, 3] } : group;
    }),
  ),
  ...ADDED.map((skill): Group => {
    return { type: 2, kind: 0, names: skill.names, attribute: '', skill, levels: TIERS[2] };
  }),
  ...UPGRADES.map((skill, i): Group => {
    const { names } = skill;
    return { type: 3, kind: i + 1, names, attribute: '', skill, levels: UPGRADE_LEVELS, sum: [1, 0, 15 * (i + 1)] };
  }),
];

const tierOf = (level: number): number => 1 + TIERS.findIndex((end) => level <= end);

const gainOf = ({ attribute }: Group, level: number) =>
  attribute ? { [attribute]: level * (attribute === 'hp_max' ? 400 : 35) } : {};

function inWords(group: Group, level: number): [cn: string, en: string] {
  if (group.skill) return filled(group.skill.text, [group.skill.does], level);
  const [[attribute, amount] = ['atk', 0]] = Object.entries(gainOf(group, level));
  const [cn, en] = ATTRIBUTE_NAMES[attribute as keyof typeof ATTRIBUTE_NAMES];
  return [
    `全体机体${cn}+${amount}，携带的机体在战斗中翻倍`,
    `${en} +${amount} for all units, doubled in battle for the one that carries it`,
  ];
}

const priceOf = ({ type }: Group, level: number): ItemAmount[] => [
  { id: REFORM_CELL, num: 10 + level * 6 },
  ...(type === 1 ? [] : [{ id: REFORM_CHIP, num: 1 + Math.floor(level / 4) }]),
];

/** Each level says what it brings; before the first, what that would. */
const textOf = (index: number, lev: number): string => `reform_does${(index + 1) * 100 + Math.max(1, lev)}`;

const rowsOf = (group: Group, index: number): Row[] =>
  Array.from({ length: group.levels + 1 }, (_, lev) => ({
    id: (index + 1) * 100 + lev,
    group: index + 1,
    type: group.type,
    lev,
    lev_type: group.type === 2 ? tierOf(lev) : group.kind,
    atk: 0,
    def: 0,
    hp_max: 0,
    speed: 0,
    ...gainOf(group, lev),
    skill_id: (index + 1) * 100 + lev,
    icon: `reform_${index + 1}`,
    name: `reform_${index + 1}`,
    desc: textOf(index, lev),
    cost: lev < group.levels ? priceOf(group, lev) : '',
    pre_group: group.pre ?? '',
    total_lev: group.sum ?? '',
    shop_type: 1,
    return_loss: [{ id: DIAMOND, num: 50 }],
    reset_item: lev ? spent(group, lev) : [],
  }));

function spent(group: Group, level: number): ItemAmount[] {
  const total = new Map<number, number>();
  for (let lev = 0; lev < level; lev++)
    for (const { id, num } of priceOf(group, lev)) total.set(id, (total.get(id) ?? 0) + num);
  return [...total].map(([id, num]) => ({ id, num: Math.floor(num * 0.8) })).filter(({ num }) => num > 0);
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

const levelIn = (learnt: Learnt, groupId: number): number => learnt[groupId]?.level ?? 0;

/** Whether a group can be learnt beside what the player has learnt. */
function isOpen({ pre, sum }: Group, learnt: Learnt): boolean {
  const [type, , total] = sum ?? [0, 0, 0];
  const levels = GROUPS.map((group, i) => (group.type === type ? levelIn(learnt, i + 1) : 0));
  return (!pre || levelIn(learnt, pre[0]) >= pre[1]) && levels.reduce((all, level) => all + level, 0) >= total;
}

/** What the attribute skills give to all units. */
addsInFights('reformAttr', (_unit, player) => {
  const sum = {};
  for (const { groupId, level } of Object.values(learntBy(player))) {
    const group = GROUPS[groupId - 1];
    mergeAttr(sum, gainOf(group, level));
  }
  return sum;
});

/** A unit that carries one of them has it twice in battle. */
addsInFights('reformAttr', ({ reformMap = {} }, player, battle) => {
  const groupId = reformMap[1]?.groupId;
  const level = groupId && learntBy(player)[groupId]?.level;
  return battle && level ? gainOf(GROUPS[groupId - 1], level) : {};
});

/** What the skills that a unit carries do. */
actsInFights(({ reformMap = {} }, player) =>
  Object.values(reformMap).flatMap(({ groupId }) => {
    const [skill, level = 0] = [GROUPS[groupId - 1]?.skill, learntBy(player)[groupId]?.level];
    return skill && level ? atLevel([skill.does], level) : [];
  }),
);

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
      const level = levelIn(learntBy(player), groupId);
      if (level >= group.levels || !isOpen(group, learntBy(player))) refuse(NOT_YET);
      player.spend(priceOf(group, level));
      player.changeUser({ reformData: { [groupId]: { groupId, level: level + 1 } } });
    }),

    'game.reformHandler.resetReform': takes({ groupId: int }, (player, { groupId }) => {
      const group = GROUPS[groupId - 1] ?? refuse(NOT_YET);
      const level = levelIn(learntBy(player), groupId) || refuse(NOT_YET);
      const left = { ...learntBy(player), [groupId]: { groupId, level: 0 } };
      if (GROUPS.some((other, i) => levelIn(left, i + 1) > 0 && !isOpen(other, left))) refuse(NEEDED);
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
    ...Object.fromEntries(
      GROUPS.flatMap((group, index) =>
        Array.from({ length: group.levels }, (_, i) => [textOf(index, i + 1), inWords(group, i + 1)]),
      ),
    ),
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

  codes: {
    [NOT_YET]: ['尚未满足升级条件', 'The conditions are not met yet'],
    [NEEDED]: ['其他已学技能需要它，请先重置那些技能', 'Other skills need this one: reset those first'],
  },
});
