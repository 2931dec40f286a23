import { feature, type Row } from '../../feature';

/*
 * Pilots who can be mounted on a unit.
 */

declare module '../../player' {
  interface BagData {
    driverMap: Record<string, DriverRecord>;
  }
}

interface DriverRecord {
  id: number;
  idAlias: string;
  level: number;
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
] as const;

const SKILLS = [
  // id, names, descriptions, values
  [
    71,
    '沉着',
    'Composure',
    '生命低于{0}%时，受到的伤害降低{1}%。',
    'Below {0}% hull, takes {1}% less damage.',
    [50, 12],
  ],
  [
    72,
    '先手',
    'First strike',
    '战斗开始后的前{0}个回合，攻击提升{1}%。',
    'In the first {0} rounds of a battle, attack rises by {1}%.',
    [2, 18],
  ],
  [
    73,
    '精准校射',
    'Fire control',
    '每次暴击后，下一次攻击额外造成{0}%的伤害，最多叠加{1}层。',
    'After each critical hit the next attack deals {0}% more damage, up to {1} times.',
    [8, 3],
  ],
  [
    74,
    '不眠者',
    'Sleepless',
    '首次被击倒时以{0}%的生命重新启动，并清除所有减益效果。每场战斗触发一次。',
    'When first defeated, restarts with {0}% hull and without harmful effects. Once per battle.',
    [30],
  ],
] as const;

let lastKey = 0;

export default feature({
  sample: () => ({ bagData: { driverMap: { d_0: { id: 7001, idAlias: 'd_0', level: 1 } } } }),

  store(_player, { id }) {
    if (!DRIVERS.some((driver) => driver[0] === id)) return undefined;
    const idAlias = `d_${++lastKey}`;
    return { driverMap: { [idAlias]: { id, idAlias, level: 1 } } };
  },

  tables: {
    item: DRIVERS.map(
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
        obtain: [42, 3],
      }),
    ),
    driver: DRIVERS.map(([id, , score, , , pram, [skill1, skill2, skill3]]) => {
      return { id, lev: 1, score, pram, skill1, skill2, skill3, skill4: '' };
    }),
    skill_desc: SKILLS.map(([id, , , , , values]) => ({
      id,
      name: `skill_${id}`,
      base_desc: `skill_${id}_text`,
      value_desc: values.map((value) => ({ value })),
    })),
  },

  texts: {
    driver_text: ['可以搭载在机体上的驾驶员。', 'A pilot who can be mounted on a unit.'],
    ...Object.fromEntries(DRIVERS.map(([id, , , cn, en]) => [`item_${id}`, [cn, en]])),
    ...Object.fromEntries(SKILLS.map(([id, cn, en]) => [`skill_${id}`, [cn, en]])),
    ...Object.fromEntries(SKILLS.map(([id, , , cn, en]) => [`skill_${id}_text`, [cn, en]])),
  },
});
