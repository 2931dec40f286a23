import { keyBy, mapValues } from 'es-toolkit';
import { mergeAttr, sumAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import { int, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import { wayTo } from '../../sources';
import { campOf } from '../units/camps';
import { UNITS } from '../units/units';
import { countOf } from './artifacts';
import { levelGains, PILOTS, PRACTICE } from './pilots';

/*
 * Relics: the general ones strengthen all units or those of a race, the exclusive ones a single unit.
 */

interface Relic {
  id: number;
  num: 1;
  idAlias: string;
  heroIdAlias: string;
  level: number;
  star: number;
  bAwaken?: boolean;
}

declare module '../../player' {
  interface BagData {
    pilotMap: Record<string, Relic>;
  }
  interface UserData {
    pilotJobMap: Record<string, number>;
  }
}

const NOT_POSSIBLE = 13004;
const [CREW, GENERAL, EXCLUSIVE] = [0, 1, 2];
const [DUST, LIGHT] = [8301, 8302];
/** Where relics are drawn, and where dust becomes one: rows of table `jump`. */
const [DRAWS, HALL] = [60, 9113];
const MAX_STAR = 5;
const STARS = [0, 1, 2, 3, 4, 5];
const JOB_TOP = 20;
const JOBS = [0, 1, 2, 3, 4, 5];

const stuff = materials(
  ['用于激活和提升遗物。', 'For obtaining relics, and for raising them.'],
  [
    [DUST, 4, 'crystal_relic', '遗物晶尘', 'Relic dust', 1_260],
    [LIGHT, 6, 'star_relic', '觉醒之光', 'Light of awakening', 45],
  ],
);

const COMMON = [
  // id, quality, names
  [8101, 5, '引力棱镜', 'Gravity prism'],
  [8102, 5, '永动核心', 'Perpetual core'],
  [8103, 4, '先驱者勋章', 'Pioneer’s medal'],
  [8104, 4, '回声钥匙', 'Echo key'],
  [8105, 3, '旧世齿轮', 'Old-world gear'],
  [8106, 3, '星图残页', 'Torn star chart'],
] as const;
/** Those that can be drawn, with the pilots. */
export const RELICS = [...COMMON, ...PILOTS.map(([id, quality, cn, en]) => [id, quality, cn, en] as const)];
const DRAWN = new Set<number>(RELICS.map(([id]) => id));
const RARE = [
  [8107, 6, '黎明圣剑', 'Sword of dawn'],
  [8108, 6, '深空信标', 'Deep-space beacon'],
  [8109, 7, '创世石板', 'Tablet of genesis'],
] as const;

const ALL = [
  ...[...COMMON, ...RARE].map(([id, quality, cn, en]) => ({ id, quality, cn, en, type: GENERAL, unit: 0 })),
  ...UNITS.map(([unit, , , rarity, , cn, en], i) => ({
    id: 8201 + i,
    quality: rarity + 1,
    cn: `${cn}之印`,
    en: `Seal of ${en}`,
    type: EXCLUSIVE,
    unit,
  })),
  ...PILOTS.map(([id, quality, cn, en]) => ({ id, quality, cn, en, type: CREW, unit: 0 })),
];
const rowOf = new Map(ALL.map((relic) => [relic.id, relic]));

const unlockCost = (quality: number): ItemAmount[] => [{ id: DUST, num: 40 * (quality - 2) }];
const starCost = (quality: number, star: number): ItemAmount[] => [{ id: DUST, num: 20 * (quality - 2) * (star + 1) }];
const awakenCost: readonly ItemAmount[] = [{ id: LIGHT, num: 20 }];
const jobCost = (level: number): ItemAmount[] => [{ id: DUST, num: 10 + 5 * level }];

const ATTRS = ['add_atk', 'atk_per', 'add_def', 'def_per', 'add_hp', 'hp_max_per'] as const;
const ATTR_NAMES = [
  ['攻击', 'attack'],
  ['攻击加成', 'attack bonus'],
  ['防御', 'armour'],
  ['防御加成', 'armour bonus'],
  ['生命', 'hull'],
  ['生命加成', 'hull bonus'],
] as const;
/** Rates by whole per cents: the overview cuts off the rest. The hull keeps ahead of the attack, or fights end too soon. */
const VALUES = [30, 100, 15, 100, 400, 200] as const;
const RACES = [['全体', 'All'] as const, ...[1, 2, 3, 4, 5].map(campOf)];

/** Three attributes for each relic; the last one of a general relic is for the units of a race. */
function effects(id: number, quality: number, star: number) {
  return [0, 1, 2].map((i) => {
    const attr = (id + i * 3 + (i === 2 ? 1 : 0)) % ATTRS.length;
    return { [ATTRS[attr]]: VALUES[attr] * (quality - 2) * (star + 1) };
  });
}

/** The race that the attributes are for, or 0 for all. */
const racesOf = (id: number, type: number) => [0, 0, type === GENERAL ? 1 + (id % 5) : 0];
const awakened = (quality: number) => ({ damage: 50 * (quality - 2) });
const jobAt = (lev: number): Record<string, number>[] => [{ atk_per: 15 * lev }, { hp_max_per: 20 * lev }];

const CAMPAIGN = 1;
/** What relics add in the battles of a scene alone. */
const PRIVILEGES = [
  // id, kind, attribute and how much in ten-thousandths, texts; the last one comes with an awakening
  [1, 3, 'atk_per', 300, '主线战斗中全体机体攻击提高{0}%。', 'All units hit {0}% harder in the campaign.'],
  [2, 4, 'hp_max_per', 500, '主线战斗中全体机体生命提高{0}%。', 'All units have {0}% more hull in the campaign.'],
  [3, 5, 'def_per', 500, '主线战斗中全体机体防御提高{0}%{1}', 'All units have {0}% more armour in the campaign {1}'],
] as const;
const ofStars = (id: number, quality: number, type: number) => (quality > 4 && type !== CREW ? 1 + (id % 2) : '');
const ofAwakening = (quality: number) => (quality > 5 ? 3 : '');

addsInFights('pilotAttr', (_unit, { data }, battle) => {
  if (battle?.scene !== CAMPAIGN) return {};
  const granted = Object.values(data.bagData.pilotMap).flatMap(({ id, bAwaken }) => {
    const { quality, type } = rowOf.get(id)!;
    return [ofStars(id, quality, type), bAwaken ? ofAwakening(quality) : ''];
  });
  const privileges = granted.flatMap((wanted) => PRIVILEGES.filter(([id]) => id === wanted));
  return sumAttr(privileges.map(([, , attribute, rate]) => ({ [attribute]: rate })));
});

/** Pilots add more the longer the player is with them. */
const growsWithDays = (star: number) => ({
  effect_type: 4,
  param1: 0,
  param2: 10,
  max_num: 5,
  attr: [{ add_atk: 10 * (star + 1) }],
  desc: `pilot_days${star}`,
});

addsInFights('jobLevAttr', ({ job }, { data: { userData } }) =>
  sumAttr([0, job].flatMap((type) => jobAt(userData.pilotJobMap[type] ?? 0))),
);
addsInFights('pilotAttr', ({ id: unit, race }, player) => {
  const relics = Object.values(player.data.bagData.pilotMap).flatMap(({ id, star, bAwaken }) => {
    const { quality, type, unit: owner } = rowOf.get(id)!;
    if (owner && owner !== unit) return [];
    const races = racesOf(id, type);
    const given: Readonly<AttrMap>[] = effects(id, quality, star).filter((_, i) => !races[i] || races[i] === race);
    if (bAwaken) given.push(awakened(quality));
    if (type === CREW) {
      const { effect_type, param2, max_num, attr } = growsWithDays(star);
      const steps = Math.min(Math.floor(countOf(player, effect_type) / param2), max_num);
      given.push(mergeAttr({}, attr[0], steps));
    }
    return given;
  });
  return sumAttr(relics);
});

/** A unit has more of the pilot whom it carries. */
addsInFights('pilotAttr', ({ pilotIdAlias }, { data }) => {
  const pilot = data.bagData.pilotMap[pilotIdAlias];
  if (!pilot) return {};
  const { id, star, level } = pilot;
  const { quality } = rowOf.get(id)!;
  const percent = PRACTICE.findLast(({ lev }) => lev <= level)?.percent ?? 0;
  const ofStars = mapValues(sumAttr(effects(id, quality, star)), (value) => (value * percent) / 10_000);
  return sumAttr([ofStars, ...levelGains(quality, level)]);
});

const keyOf = (id: number): string => `js_${id}`;
const record = (id: number, star: number, bAwaken = false): Relic => ({
  id,
  num: 1,
  idAlias: keyOf(id),
  heroIdAlias: '',
  level: 1,
  star,
  bAwaken,
});

function relicOf({ data }: Player, id: number): Relic {
  return data.bagData.pilotMap[keyOf(id)] ?? refuse(NOT_POSSIBLE);
}

export default feature({
  sample: () => ({
    bagData: {
      ...stuff.bag,
      pilotMap: keyBy(
        [record(8103, 5, true), record(8104, 5), record(8105, 3), record(8203, 2), record(8209, 1), record(9701, 1)],
        ({ idAlias }) => idAlias,
      ),
    },
    userData: { pilotJobMap: { 0: 2, 1: 3, 2: 5, 3: 4, 4: 3, 5: 2 } },
  }),

  /** Others become what it takes to get them. */
  single(id) {
    const relic = rowOf.get(id);
    return relic && { map: 'pilotMap', record: record(id, 0), instead: unlockCost(relic.quality)[0] };
  },

  routes: {
    'game.pilotHandler.pilotUnlock': takes({ id: int }, (player, { id }) => {
      if (player.data.bagData.pilotMap[keyOf(id)]) refuse(NOT_POSSIBLE);
      player.spend(unlockCost(rowOf.get(id)!.quality));
      player.gain([{ id, num: 1 }]);
    }),

    'game.pilotHandler.upgradeStar': takes({ id: int }, (player, { id }) => {
      const { idAlias, star } = relicOf(player, id);
      if (star >= MAX_STAR) refuse(NOT_POSSIBLE);
      player.spend(starCost(rowOf.get(id)!.quality, star));
      player.changeBag({ pilotMap: { [idAlias]: { star: star + 1 } } });
    }),

    'game.pilotHandler.awaken': takes({ id: int }, (player, { id }) => {
      const { idAlias, star, bAwaken } = relicOf(player, id);
      if (star < MAX_STAR || bAwaken) refuse(NOT_POSSIBLE);
      player.spend(awakenCost);
      player.changeBag({ pilotMap: { [idAlias]: { bAwaken: true } } });
    }),

    'game.pilotHandler.jobLevUpgrade': takes({ job: int }, (player, { job }) => {
      const levels = player.data.userData.pilotJobMap;
      const level = levels[job] ?? 0;
      const limit = job ? JOB_TOP : Math.min(...JOBS.slice(1).map((one) => levels[one] ?? 0));
      if (level >= limit) refuse(NOT_POSSIBLE);
      player.spend(jobCost(level));
      player.changeUser({ pilotJobMap: { [job]: level + 1 } });
    }),
  },

  tables: {
    item: [
      ...stuff.tables.item,
      ...ALL.map(({ id, quality, type }) => ({
        id,
        name: `pilot_${id}`,
        text: type === CREW ? 'pilot_crewText' : 'pilot_text',
        img: type === CREW ? `${id}` : `artifact_${id}`,
        itemType: 7,
        color: quality,
        useType: 0,
        bagType: 0,
        maxLimit: 0,
        sales: [],
        obtain: [DRAWN.has(id) ? DRAWS : HALL],
      })),
    ],
    jump: [wayTo(HALL, 'remains/remainsPrefab', 'handbook', 'pilot_relics', 178)],
    pilot: ALL.map(({ id, quality, type, unit }) => ({
      id,
      name: `pilot_${id}`,
      quality,
      type,
      // Only pilots go aboard.
      show: type === CREW ? 1 : 0,
      score: quality * 200,
      max_star: MAX_STAR,
      skill: type === CREW ? id : 0,
      sound: '0',
      sound_ex: '0',
      step_type: type === CREW ? 1 : 0,
      lev_type: type === CREW ? quality : 0,
      fetterid: unit,
      fetter_pilot_id: [id],
      unlock_cost: unlockCost(quality),
    })),
    pilot_star: ALL.flatMap(({ id, quality, type }) =>
      STARS.map(
        (star): Row => ({
          id,
          star,
          star_cost: star < MAX_STAR ? starCost(quality, star) : [],
          pram: effects(id, quality, star),
          race: racesOf(id, type),
          score: quality * 100 * (star + 1),
          source_type: ofStars(id, quality, type) ? 1 : 0,
          special_skill_id: ofStars(id, quality, type),
          ...(type === CREW ? growsWithDays(star) : { effect_type: 0, attr: [] }),
        }),
      ),
    ),
    pilot_awaken: ALL.filter(({ quality, type }) => quality > 3 && type !== CREW).map(({ id, quality }) => ({
      id,
      awaken_cost: awakenCost,
      pram: [awakened(quality)],
      race: [0],
      desc: ['damage'],
      privilege_id: ofAwakening(quality),
    })),
    pilot_privilege: PRIVILEGES.map(([id, type, attribute, rate]) => ({
      id,
      type,
      type_item: [attribute, CAMPAIGN],
      pram: rate / 100,
      pram1: rate,
      desc: `pilot_privilege${id}`,
    })),
    pilot_job: JOBS.flatMap((type) =>
      Array.from(
        { length: JOB_TOP + 1 },
        (_, lev): Row => ({
          type,
          lev,
          pram: jobAt(lev),
          desc: ['pilot_jobAttack', 'pilot_jobHull'],
          cost: lev ? jobCost(lev - 1) : [],
        }),
      ),
    ),
  },

  codes: { [NOT_POSSIBLE]: ['该遗物暂时无法提升', 'The relic cannot be raised now'] },

  texts: {
    ...stuff.texts,
    [`item_${LIGHT}_text`]: ['用于觉醒满星的遗物。', 'Awakens relics that have all their stars.'],
    ...Object.fromEntries(ALL.map(({ id, cn, en }) => [`pilot_${id}`, [cn, en] as const])),
    ...Object.fromEntries(
      RACES.flatMap(([cn, en], race) =>
        ATTRS.map((attr, i) => {
          const [attrCn, attrEn] = ATTR_NAMES[i];
          return [`pilot_${attr}_${race}`, [`${cn}${attrCn}`, `${en}: ${attrEn}`] as const];
        }),
      ),
    ),
    ...Object.fromEntries(
      [
        ['全职业', 'All classes'],
        ['守护', 'Guardian'],
        ['突击', 'Striker'],
        ['支援', 'Support'],
        ['炮击', 'Artillery'],
        ['工程', 'Engineer'],
      ].flatMap(([cn, en], job) => [
        [`1_remainsJob_${job}`, [cn, en] as const],
        [`job${job}`, [cn, en] as const],
      ]),
    ),
    ...Object.fromEntries(
      STARS.map((star) => {
        const atk = 10 * (star + 1);
        return [
          `pilot_days${star}`,
          [
            `每登录10天，全部机体攻击+${atk}，最多5次。`,
            `Attack +${atk} for all units every 10 days in the game, 5 times at most.`,
          ],
        ] as const;
      }),
    ),
    pilot_text: [
      '来自旧时代的遗物，蕴含着未知的力量。',
      'It has come down from an older age, and its power is not understood.',
    ],
    pilot_2: ['{0}/{1}', '{0}/{1}'],
    pilot_3: ['稀有遗物', 'Rare relics'],
    pilot_4: ['史诗遗物', 'Epic relics'],
    pilot_5: ['传说遗物', 'Legendary relics'],
    pilot_6: ['神话遗物', 'Mythic relics'],
    pilot_7: ['创世遗物', 'Relics of genesis'],
    pilot_14: ['（已觉醒）', '(awakened)'],
    pilot_15: ['（觉醒后生效）', '(once awakened)'],
    pilot_16: ['升星', 'Add a star'],
    pilot_17: ['觉醒', 'Awaken'],
    ...Object.fromEntries(PRIVILEGES.map(([id, , , , cn, en]) => [`pilot_privilege${id}`, [cn, en] as const])),
    pilot_jobAttack: ['{0}机体攻击加成', '{0}: attack'],
    pilot_jobHull: ['{0}机体生命加成', '{0}: hull'],
    pilot_tips: [
      '通用遗物强化全部或某一阵营的机体，专属遗物只强化对应机体。史诗及以上的遗物满星后可觉醒，获得更多加成。',
      'General relics strengthen all units or those of a race, exclusive ones a single unit. From Epic on, a relic with all its stars can awaken and gives still more.',
    ],
    '6_pilot_10013': ['遗物说明', 'About relics'],
    '3_chargePrivilege1': ['查看培养', 'Look ahead'],
    '1_remains_1': ['{0}专属', 'For {0}'],
    '1_remains_3': ['职业等级', 'Class levels'],
    '1_remains_4': ['升级', 'Raise'],
    '1_remains_5': ['消耗：{0}', 'Cost: {0}'],
    '1_remains_6': [
      '提升职业等级可强化该职业的全部机体。全职业等级不能超过任一职业的等级。',
      'The level of a class strengthens all its units. That of all classes cannot pass the lowest of them.',
    ],
    '1_remains_7': ['已达最高等级', 'Highest level'],
    '1_remains_8': ['等级上限为{0}级', 'Level {0} is the limit'],
    '1_remains_9': ['所有职业需达到{0}级', 'All classes must have reached level {0}'],
  },
});
