import type { AttrMap } from '@/units/data/HeroRecord';
import { int, takes } from '../../args';
import { actsInFights, type Effect, shown } from '../../battle/effects';
import { type Cell, feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount } from '../../player';

/*
 * The pilots whom units can carry. They are had and get their stars like relics, and rise in levels too.
 */

const NOT_POSSIBLE = 12_123;
const LOG = 9751;
const LEVELS_OF_STAR = 10;
const MAX_STAR = 5;

export const PILOTS = [
  // id, quality, names, by how much the skill raises the attack
  [9701, 3, '林澈', 'Lin Che', 8],
  [9702, 4, '维拉', 'Vira', 12],
  [9703, 5, '苏曼', 'Suman', 15],
  [9704, 4, '卡洛', 'Carlo', 11],
  [9705, 5, '希雅', 'Siya', 16],
] as const;

const skillOf = (percent: number): Effect[] => [
  { what: 'atk', by: percent },
  { what: 'shield', by: 10 },
];

actsInFights(({ pilotIdAlias }, { data }) => {
  const id = data.bagData.pilotMap[pilotIdAlias]?.id;
  return PILOTS.filter(([own]) => own === id).flatMap(([, , , , percent]) => skillOf(percent));
});

const stuff = materials(
  ['记录着飞行员的每一次出击。', 'Every sortie of a pilot is in it.'],
  [[LOG, 4, 'data6', '飞行日志', 'Flight log', 640]],
);

const levelCap = (star: number): number => LEVELS_OF_STAR * (star + 1);
/** The higher he is, the better the records have to be that he learns from. */
const RECORDS = [
  [1001, 20],
  [1002, 10],
  [1003, 5],
  [1004, 2],
] as const;
const LEVELS_OF_RECORD = 15;
const levelCost = (quality: number, level: number): ItemAmount[] => {
  const [record, num] = RECORDS[Math.floor(level / LEVELS_OF_RECORD)] ?? RECORDS.at(-1)!;
  return [
    { id: LOG, num: (quality - 2) * (2 + level) },
    { id: record, num: (quality - 2) * num },
  ];
};

/** What a level gives to the unit that carries the pilot. */
export const levelGains = (quality: number, lev: number): AttrMap[] => [
  { add_atk: 12 * (quality - 2) * lev },
  { add_hp: 150 * (quality - 2) * lev },
];
/** From these levels on his stars count for more there, in ten-thousandths. */
export const PRACTICE = [10, 20, 30, 40, 60].map((lev, i) => ({ lev, percent: 500 * (i + 1) }));

export default feature({
  sample: () => ({ bagData: stuff.bag }),

  routes: {
    'game.pilotHandler.upgradeLevel': takes({ id: int }, (player, { id }) => {
      const { idAlias, star, level } = player.data.bagData.pilotMap[`js_${id}`] ?? refuse(NOT_POSSIBLE);
      const pilot = PILOTS.find((one) => one[0] === id);
      if (!pilot || level >= levelCap(star)) return refuse(NOT_POSSIBLE);
      player.spend(levelCost(pilot[1], level));
      player.changeBag({ pilotMap: { [idAlias]: { level: level + 1 } } });
    }),
  },

  tables: {
    item: stuff.tables.item,
    pilot_max_lev: Array.from({ length: MAX_STAR + 1 }, (_, star) => ({ star, lev: levelCap(star) })),
    pilot_lev: [3, 4, 5].flatMap((type) =>
      Array.from({ length: levelCap(MAX_STAR) + 1 }, (_, lev) => ({
        type,
        lev,
        cost: levelCost(type, lev),
        base_attr: levelGains(type, lev) as Cell,
      })),
    ),
    pilot_lev_step: PRACTICE.map((step) => ({ id: 1, ...step })),
    skill_desc: PILOTS.map(([id, , , , percent]) => ({
      id,
      name: `pilot_${id}`,
      base_desc: 'pilot_skill',
      value_desc: shown(skillOf(percent)),
    })),
  },

  texts: {
    ...stuff.texts,
    pilot_crewText: ['可以随机体出击的飞行员。', 'A pilot who flies with a unit.'],
    pilot_skill: [
      '战斗中攻击提升{0}%，开场获得{1}%生命的护盾。',
      'Attack +{0}% in battle, and a shield of {1}% of the hull at the start.',
    ],
    '7_pilot15': ['搭载', 'Take aboard'],
    '7_pilot16': ['换乘', 'Move here'],
    '7_pilot17': ['获取', 'Get'],
    '7_pilot22': ['已经在这台机体上了', 'On board already'],
    '6_pilot_10027': ['激活', 'Unlock'],
    '7_varkon_45': ['已拥有', 'Available'],
    '4_wish116': ['未拥有', 'Not owned'],
  },

  codes: { [NOT_POSSIBLE]: ['该飞行员暂时无法升级', 'This pilot cannot rise now'] },
});
