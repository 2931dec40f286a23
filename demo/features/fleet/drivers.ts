import { sumAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import { takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { actsInFights, type NamedAbility, shown, skillTexts } from '../../battle/effects';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import type { UnitRecord } from '../units/units';
import { FIRST_STAR } from './crew';

/*
 * Drivers, who can be mounted on a unit. They rise to their highest level, and study from then on.
 */

declare module '../../player' {
  interface BagData {
    driverMap: Record<string, DriverRecord>;
  }
}

interface Learnt {
  id: string;
  value: number;
}

interface DriverRecord {
  id: number;
  idAlias: string;
  num: 1;
  heroIdAlias: string;
  level: number;
  learnAttr: Learnt[];
  tempLearnAttr: Learnt[];
}

const NOT_POSSIBLE = 12_122;
const [MANUAL, NOTES] = [7051, 7052];
const MANUALS_FOR_ONE = 20;
const TOP = 5;
const LEVELS = Array.from({ length: TOP + 1 }, (_, lev) => lev);

const stuff = materials(
  ['用于培养驾驶员。', 'For training drivers.'],
  [
    [MANUAL, 3, 'plan1', '驾驶手册', 'Driver’s manual', 320],
    [NOTES, 5, 'plan5', '研修笔记', 'Study notes', 24],
  ],
);

const levelCost = (quality: number, lev: number): ItemAmount[] =>
  lev ? [{ id: MANUAL, num: 5 * lev * (quality - 2) }] : [];
const studyCost: ItemAmount[] = [{ id: NOTES, num: 1 }];

/** What drivers can learn, and the most of it. */
const LESSONS: Record<string, number> = {
  atk_per: 600,
  hp_max_per: 800,
  def_per: 600,
  crit: 500,
  damage: 300,
  damage_r: 300,
};

/** Three things at random, each at least for a third. */
function study(): Learnt[] {
  const ids = Object.keys(LESSONS);
  while (ids.length > 3) ids.splice(Math.floor(Math.random() * ids.length), 1);
  return ids.map((id) => ({ id, value: Math.round((LESSONS[id] * (1 + 2 * Math.random())) / 3) }));
}

const DRIVERS = [
  // id, quality, score, names, bonuses, skills
  [7001, 3, 860, '林深', 'Lin Shen', [{ hp_max: 1200 }, { atk: 140 }], [71, '', '']],
  [7002, 4, 1_540, '艾达', 'Ada', [{ atk: 260 }, { crit: 300 }, { speed: 12 }], [72, '', 73]],
  [
    7003,
    5,
    2_780,
    '白夜',
    'White Night',
    [{ hp_max: 3600 }, { atk: 420 }, { crit: 550 }, { crit_damage: 1200 }],
    [72, 73, 74],
  ],
  [7004, 4, 1_620, '石磊', 'Shi Lei', [{ hp_max: 2400 }, { def: 60 }], [71, 73, '']],
  [7005, 5, 2_640, '伊芙', 'Eve', [{ atk: 380 }, { speed: 20 }, { hit_magic: 400 }], [73, 72, '']],
] as const;

interface Skill extends NamedAbility {
  id: number;
}

const SKILLS: readonly Skill[] = [
  {
    id: 71,
    names: ['沉着', 'Composure'],
    text: ['生命低于一半后，受到的伤害降低{0}%。', 'Takes {0}% less damage once half its hull is gone.'],
    does: { when: 'weak', what: 'damageR', by: 12 },
  },
  {
    id: 72,
    names: ['先手', 'First strike'],
    text: ['战斗的前两个回合，攻击提升{0}%。', 'In the first two rounds of a battle, attack rises by {0}%.'],
    does: { what: 'atk', by: 18, rounds: [1, 2] },
  },
  {
    id: 73,
    names: ['精准校射', 'Fire control'],
    text: ['暴击后，伤害提升{0}%，持续两回合。', 'After a critical hit, deals {0}% more damage for two rounds.'],
    does: { when: 'critical', what: 'damage', by: 15, lasts: 2 },
  },
  {
    id: 74,
    names: ['不眠者', 'Sleepless'],
    text: ['生命低于一半时，恢复{0}%生命。', 'Restores {0}% of its hull when half of that is gone.'],
    does: { when: 'weak', what: 'repair', by: 30 },
  },
];

/** The skill that comes with the highest level. */
const AT_ONE = { id: 75, value: { atk_per: 500, hp_max_per: 500 } };

/** Every driver strengthens every unit, and most of all the one that carries him. */
addsInFights('driverAttr', ({ driverIdAlias }, { data }) => {
  const { driverMap } = data.bagData;
  const owned = Object.values(driverMap).map(({ id }) => id);
  const { level = 0, learnAttr = [] } = driverMap[driverIdAlias] ?? {};
  return sumAttr([
    ...DRIVERS.filter(([id]) => owned.includes(id)).flatMap((driver): readonly AttrMap[] => driver[5]),
    ...learnAttr.map(({ id, value }) => ({ [id]: value })),
    level === TOP ? AT_ONE.value : {},
  ]);
});

/** What the driver counts in the power of the unit that carries him. */
export function driverCombat({ data }: Player, { driverIdAlias }: UnitRecord): number {
  const id = data.bagData.driverMap[driverIdAlias]?.id;
  return DRIVERS.find(([own]) => own === id)?.[2] ?? 0;
}

actsInFights(({ driverIdAlias }, { data }) => {
  const id = data.bagData.driverMap[driverIdAlias]?.id;
  const skills = DRIVERS.find(([own]) => own === id)?.[6] ?? [];
  return SKILLS.filter((skill) => skills.some((one) => one === skill.id)).map(({ does }) => does);
});

const keyOf = (id: number): string => `dr_${id}`;

const record = (id: number, level = 0): DriverRecord => ({
  id,
  idAlias: keyOf(id),
  num: 1,
  heroIdAlias: '',
  level,
  learnAttr: [],
  tempLearnAttr: [],
});

const ownedBy = ({ data }: Player, key: string): DriverRecord => data.bagData.driverMap[key] ?? refuse(NOT_POSSIBLE);

export default feature({
  sample: () => ({ bagData: { ...stuff.bag, driverMap: { [keyOf(7001)]: record(7001, 3) } } }),

  single: (id) =>
    DRIVERS.some((one) => one[0] === id)
      ? { map: 'driverMap', record: record(id), instead: { id: MANUAL, num: MANUALS_FOR_ONE } }
      : undefined,

  routes: {
    'game.driverHandler.levelUp': takes({ driverIdAlias: text }, (player, { driverIdAlias }) => {
      const { id, level } = ownedBy(player, driverIdAlias);
      if (level >= TOP) refuse(NOT_POSSIBLE);
      player.spend(levelCost(DRIVERS.find((one) => one[0] === id)![1], level + 1));
      // The highest level brings the first lessons.
      const learnAttr = level + 1 === TOP ? { learnAttr: study() } : {};
      player.changeBag({ driverMap: { [driverIdAlias]: { level: level + 1, ...learnAttr } } });
    }),

    'game.driverHandler.learn': takes({ driverIdAlias: text }, (player, { driverIdAlias }) => {
      if (ownedBy(player, driverIdAlias).level < TOP) refuse(NOT_POSSIBLE);
      player.spend(studyCost);
      player.changeBag({ driverMap: { [driverIdAlias]: { tempLearnAttr: study() } } });
    }),

    'game.driverHandler.saveLearn': takes({ driverIdAlias: text }, (player, { driverIdAlias }) => {
      const { tempLearnAttr } = ownedBy(player, driverIdAlias);
      if (tempLearnAttr.length === 0) refuse(NOT_POSSIBLE);
      player.changeBag({ driverMap: { [driverIdAlias]: { learnAttr: tempLearnAttr, tempLearnAttr: [] } } });
    }),
  },

  tables: {
    item: [
      ...stuff.tables.item,
      ...DRIVERS.map(
        ([id, color]): Row => ({
          id,
          name: `item_${id}`,
          text: 'driver_text',
          img: `driver_${id}`,
          itemType: 10,
          color,
          useType: 0,
          bagType: 10,
          maxLimit: 0,
          sales: [],
        }),
      ),
    ],
    driver: DRIVERS.flatMap(([id, quality, score, , , pram, [skill1, skill2, skill3]], sort) =>
      LEVELS.map((lev): Row => {
        const skills = { skill1, skill2, skill3, skill4: AT_ONE.id };
        const need = levelCost(quality, lev);
        return { id, lev, need, score, pram, ...skills, show: 1, sort, sound: '0', sound_ex: '0' };
      }),
    ),
    driver_config: [
      { id: 'need1', value: studyCost },
      { id: 'hero_star', value: [FIRST_STAR] },
    ],
    driver_learning: Object.entries(LESSONS).map(([attr, attr_value]) => ({ attr, attr_value })),
    skillPassive: [AT_ONE],
    skill_desc: [
      ...SKILLS.map(({ id, does }) => ({ id, value_desc: shown([does]) })),
      { id: AT_ONE.id, value_desc: [{ value: AT_ONE.value.atk_per / 100 }] },
    ].map(({ id, value_desc }) => ({ id, name: `skill_${id}`, base_desc: `skill_${id}_text`, value_desc })),
  },

  texts: {
    ...stuff.texts,
    driver_text: ['可以搭载在机体上的驾驶员。', 'A driver who can be mounted on a unit.'],
    driver_owned: [
      `你已拥有该驾驶员，再次获得将变为 ${MANUALS_FOR_ONE} 本驾驶手册`,
      `You have this driver: another brings ${MANUALS_FOR_ONE} manuals`,
    ],
    driver_0: ['机体达到五星后才能搭载驾驶员', 'Units carry drivers from five stars on'],
    driver_1: ['选择驾驶员', 'Choose a driver'],
    driver_31: ['{0} 级解锁技能', 'Skill of level {0}'],
    driver_learning: ['新的研修', 'New lessons'],
    '10_basenew_10008': ['已掌握：{0}、{1}、{2}', 'Knows: {0}, {1}, {2}'],
    ...Object.fromEntries(DRIVERS.map(([id, , , cn, en]) => [`item_${id}`, [cn, en]])),
    ...skillTexts(SKILLS),
    [`skill_${AT_ONE.id}`]: ['人机合一', 'At one'],
    [`skill_${AT_ONE.id}_text`]: ['所乘机体的攻击与生命提升{0}%。', 'Attack and hull of the unit rise by {0}%.'],
  },

  codes: { [NOT_POSSIBLE]: ['该驾驶员暂时无法培养', 'This driver cannot be trained now'] },
});
