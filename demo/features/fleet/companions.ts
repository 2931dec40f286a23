import { mapValues } from 'es-toolkit';
import { joinEqual } from '@/bag/ItemAmount';
import { raise as raiseBy, sumAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import { takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { actsInFights, atLevel, type NamedAbility, shown } from '../../battle/effects';
import { type Cell, feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import type { PoolRow } from '../economy/draws';
import type { UnitRecord } from '../units/units';
import { board, leave } from './crew';
import { COMPANION_DRAWS } from './supplies';

/*
 * The companion robots, each made of parts of its own, which its stars take too.
 */

declare module '../../player' {
  interface BagData {
    pibroMap: Record<string, Companion>;
  }
}

interface Companion {
  id: number;
  idAlias: string;
  num: 1;
  heroIdAlias: string;
  level: number;
  star: number;
  step: number;
  strongAttrLev: number[];
}

const NOT_POSSIBLE = 13_101;
const [FUEL, CORE, ALLOY] = [9851, 9852, 9853];
const [TOP_LEVEL, TOP_STAR, TOP_STEP, TOP_STRENGTH] = [60, 5, 6, 10];
const GROUPS = ['add_atk', 'add_hp', 'add_def', 'crit', 'damage'];
const PER_LEVEL = [30, 400, 12, 20, 15];
const RESONANCES = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50];
const NO_STRENGTH = GROUPS.map(() => 0);

const stuff = materials(
  ['用于培养伴随机器人。', 'For developing companions.'],
  [
    [FUEL, 3, 'cell_pilot', '伴随能源', 'Companion cell', 5_400],
    [CORE, 5, 'core_step', '进阶核心', 'Step core', 46],
    [ALLOY, 4, 'metal_strong', '强化合金', 'Hardened alloy', 380],
  ],
);

const ROBOTS = [
  // id, colour, parts and how many of them, names, skill
  [9801, 4, 3301, 30, '圆圆', 'Pip', 1],
  [9802, 4, 3302, 30, '铆钉', 'Rivet', 2],
  [9803, 5, 3303, 40, '萤火', 'Firefly', 1],
  [9804, 5, 3304, 40, '铃铛', 'Chime', 3],
  [9805, 6, 3305, 50, '守望', 'Sentinel', 2],
  [9806, 7, 3306, 60, '创世', 'Genesis', 3],
] as const;
const COLORS = [4, 5, 6, 7];

/** By the star of the robot. */
const SKILLS: readonly NamedAbility[] = [
  {
    names: ['协同射击', 'Joint fire'],
    text: ['所乘机体攻击时，有{0}%的概率追加一次攻击。', 'Fires along with its unit’s attack with a chance of {0}%.'],
    does: { what: 'again', by: 'x*3+10' },
  },
  {
    names: ['应急护盾', 'Emergency shield'],
    text: [
      '所乘机体生命低于一半时，获得{0}%生命的护盾。',
      'Shields its unit for {0}% of its hull when half of that is gone.',
    ],
    does: { when: 'weak', what: 'shield', by: 'x*3+10' },
  },
  {
    names: ['能量回响', 'Energy echo'],
    text: ['所乘机体施放技能后返还{0}点能量。', 'Returns {0} energy when its unit has used a skill.'],
    does: { when: 'skill', what: 'energy', by: 'x*3+10' },
  },
];
const skillId = (skill: number, star: number): number => 98_000 + skill * 10 + star;

const upTo = (top: number): number[] => Array.from({ length: top + 1 }, (_, i) => i);
const levelCost = (color: number, level: number): ItemAmount[] => [{ id: FUEL, num: (color - 2) * 10 * level }];
const stepCost = (color: number, step: number): ItemAmount[] => [{ id: CORE, num: (color - 2) * (step + 1) }];
const starCost = (parts: number, star: number): ItemAmount[] => [{ id: parts, num: 10 * (star + 1) }];
const strengthCost = (color: number): ItemAmount[] => [{ id: ALLOY, num: 5 * (color - 2) }];

const keyOf = (id: number): string => `pb_${id}`;
const begun = { level: 1, star: 0, step: 0, strongAttrLev: NO_STRENGTH };
const record = (id: number, state: Partial<Companion> = {}): Companion => ({
  id,
  idAlias: keyOf(id),
  num: 1,
  heroIdAlias: '',
  ...begun,
  ...state,
});

const robotOf = ({ data }: Player, key: string): Companion => data.bagData.pibroMap[key] ?? refuse(NOT_POSSIBLE);
const kindOf = (id: number) => ROBOTS.find((robot) => robot[0] === id)!;

/** Spends the price for one more of something that a robot has. */
function raise(player: Player, key: string, what: 'level' | 'star' | 'step', top: number, price: ItemAmount[]): void {
  const value = robotOf(player, key)[what];
  if (value >= top) refuse(NOT_POSSIBLE);
  player.spend(price);
  player.changeBag({ pibroMap: { [key]: { [what]: value + 1 } } });
}

/** What everything but the stars has cost. */
function spentOn({ id, level, step, strongAttrLev }: Companion): ItemAmount[] {
  const [, color] = kindOf(id);
  const strength = strongAttrLev.reduce((all, one) => all + one, 0);
  return joinEqual([
    ...upTo(level - 1)
      .slice(1)
      .flatMap((one) => levelCost(color, one)),
    ...upTo(step)
      .slice(0, -1)
      .flatMap((one) => stepCost(color, one)),
    ...strengthCost(color).map((item) => ({ ...item, num: item.num * strength })),
  ]).filter(({ num }) => num > 0);
}

// ---- What a robot gives to its unit

const ofKind = (color: number) => ({ add_atk: 60 * (color - 3) });
const ofLevel = (color: number, lev: number): AttrMap[] => [
  { add_atk: 10 * (color - 2) * lev },
  { add_hp: 120 * (color - 2) * lev },
];
const ofStar = (color: number, star: number): AttrMap[] =>
  star ? [{ atk_per: 40 * (color - 2) * star }, { hp_max_per: 50 * (color - 2) * star }] : [];
/** How much more levels and stars give, in ten-thousandths. */
const percentOf = (step: number): number => 500 * step;
const ofGroup = (i: number, lev: number) => ({ [GROUPS[i]]: PER_LEVEL[i] * lev });
const ofResonance = (lev: number): AttrMap[] => [{ atk_per: 10 * lev }, { def_per: 10 * lev }];

addsInFights('pibroAttr', ({ pibroIdAlias }, { data }) => {
  const companion = data.bagData.pibroMap[pibroIdAlias];
  if (!companion) return {};
  const { id, level, star, step, strongAttrLev } = companion;
  const [, color] = kindOf(id);
  const strength = strongAttrLev.reduce((all, one) => all + one, 0);
  const grown = sumAttr([...ofLevel(color, level), ...ofStar(color, star)]);
  return sumAttr([
    ofKind(color),
    mapValues(grown, (value) => raiseBy(value, percentOf(step) / 10_000)),
    ...strongAttrLev.map((lev, i) => ofGroup(i, lev)),
    ...ofResonance(RESONANCES.findLast((lev) => lev <= strength) ?? 0),
  ]);
});

const [LEVEL_SCORE, STAR_SCORE, STEP_SCORE] = [12, 150, 100];
const scoreOf = (color: number): number => 400 * (color - 3);

/** What the robot counts in the power of the unit that it goes with. */
export function companionCombat({ data }: Player, { pibroIdAlias }: UnitRecord): number {
  const companion = data.bagData.pibroMap[pibroIdAlias];
  if (!companion) return 0;
  const { id, level, star, step } = companion;
  const [, color] = kindOf(id);
  return scoreOf(color) + (color - 2) * (LEVEL_SCORE * level + STAR_SCORE * star + STEP_SCORE * step);
}

actsInFights(({ pibroIdAlias }, { data }) => {
  const companion = data.bagData.pibroMap[pibroIdAlias];
  return companion ? atLevel([SKILLS[kindOf(companion.id)[6] - 1].does], companion.star) : [];
});

const robot = { pibroIdAlias: text };

/** Players wish for a robot there, which is certain after some draws. */
export const COMPANIONS: PoolRow = {
  id: 905,
  type: 7,
  ticket: 1103,
  diamonds: 300,
  drops: ROBOTS.flatMap(([id, , parts]) => [parts, parts, parts, id]),
  best: ROBOTS.map(([id]) => id),
  numOf: (id) => (ROBOTS.some((kind) => kind[2] === id) ? 3 : 1),
  more: {
    help_text: 'pibro_drawsHelp',
    hero_show: 9805,
    summon_affdrop: ROBOTS.flatMap(([id, color]) => [(color - 2) * 20, 0, id]),
    freedelay: 1,
    costdiamond_limit: 40,
    summon_reward: 1,
    key_reward_show: ROBOTS.slice(2).map(([id]) => ({ id, num: 1 })),
  },
};

export default feature({
  sample: () => ({
    bagData: {
      ...stuff.bag,
      pibroMap: { [keyOf(9801)]: record(9801, { level: 12, star: 1, step: 1, strongAttrLev: [3, 2, 2, 1, 0] }) },
    },
  }),

  /** Others fall into their parts. */
  single(id) {
    const robot = ROBOTS.find((one) => one[0] === id);
    return robot && { map: 'pibroMap', record: record(id), instead: { id: robot[2], num: robot[3] } };
  },

  routes: {
    'game.pibroHandler.entryHero': takes({ ...robot, heroIdAlias: text }, (player, { pibroIdAlias, heroIdAlias }) =>
      board(player, 'robot', pibroIdAlias, heroIdAlias),
    ),
    'game.pibroHandler.leaveHero': takes(robot, (player, { pibroIdAlias }) => leave(player, 'robot', pibroIdAlias)),

    'game.pibroHandler.levelUp': takes(robot, (player, { pibroIdAlias: key }) => {
      const { id, level } = robotOf(player, key);
      raise(player, key, 'level', TOP_LEVEL, levelCost(kindOf(id)[1], level));
    }),
    'game.pibroHandler.starUp': takes(robot, (player, { pibroIdAlias: key }) => {
      const { id, star } = robotOf(player, key);
      raise(player, key, 'star', TOP_STAR, starCost(kindOf(id)[2], star));
    }),
    'game.pibroHandler.stepUp': takes(robot, (player, { pibroIdAlias: key }) => {
      const { id, step } = robotOf(player, key);
      raise(player, key, 'step', TOP_STEP, stepCost(kindOf(id)[1], step));
    }),

    /** One group gets stronger, by chance. */
    'game.pibroHandler.strong': takes(robot, (player, { pibroIdAlias: key }) => {
      const { id, strongAttrLev } = robotOf(player, key);
      const open = [...strongAttrLev.keys()].filter((i) => strongAttrLev[i] < TOP_STRENGTH);
      if (open.length === 0) refuse(NOT_POSSIBLE);
      player.spend(strengthCost(kindOf(id)[1]));
      const lucky = open[Math.floor(Math.random() * open.length)];
      player.changeBag({
        pibroMap: { [key]: { strongAttrLev: strongAttrLev.map((lev, i) => lev + Number(i === lucky)) } },
      });
    }),

    'game.pibroHandler.initPibroPreview': takes(robot, (player, { pibroIdAlias }) => ({
      previewDropArr: spentOn(robotOf(player, pibroIdAlias)),
    })),
    'game.pibroHandler.initPibro': takes(robot, (player, { pibroIdAlias: key }) => {
      const state = robotOf(player, key);
      const returned = spentOn(state);
      player.changeBag({ pibroMap: { [key]: { ...begun, star: state.star } } });
      return { dropArr: returned.length > 0 ? player.gain(returned) : [] };
    }),
  },

  tables: {
    item: [
      ...stuff.tables.item,
      ...ROBOTS.map(
        ([id, color]): Row => ({
          id,
          name: `pibro_${id}`,
          text: 'pibro_text',
          img: `pibro_${id}`,
          itemType: 11,
          color,
          useType: 0,
          bagType: 0,
          maxLimit: 0,
          sales: [],
          obtain: [COMPANION_DRAWS],
        }),
      ),
    ],
    pibro: ROBOTS.map(([id, color, parts, count]) => ({
      pibro_id: id,
      name: `pibro_${id}`,
      color,
      score: scoreOf(color),
      attr: [ofKind(color)],
      lev: TOP_LEVEL,
      star: TOP_STAR,
      step: TOP_STEP,
      upgrade_lev_max: TOP_STRENGTH,
      unlock_cost: [{ id: parts, num: count }],
      upgrade_cost: strengthCost(color),
    })),
    pibro_lev: COLORS.flatMap((color) =>
      upTo(TOP_LEVEL).map((lev) => ({
        color,
        lev,
        score: LEVEL_SCORE * (color - 2) * lev,
        attr: ofLevel(color, lev) as Cell,
        need: lev < TOP_LEVEL ? levelCost(color, lev) : [],
      })),
    ),
    pibro_star: ROBOTS.flatMap(([id, color, parts, , , , skill]) =>
      upTo(TOP_STAR).map((lev) => ({
        pibro_id: id,
        lev,
        score: STAR_SCORE * (color - 2) * lev,
        skill: skillId(skill, lev),
        attr: ofStar(color, lev) as Cell,
        need: lev < TOP_STAR ? starCost(parts, lev) : [],
      })),
    ),
    pibro_step: COLORS.flatMap((color) =>
      upTo(TOP_STEP).map((lev) => ({
        color,
        lev,
        score: STEP_SCORE * (color - 2) * lev,
        percent: percentOf(lev),
        need: lev < TOP_STEP ? stepCost(color, lev) : [],
      })),
    ),
    pibro_upgrade: GROUPS.flatMap((_, i) =>
      upTo(TOP_STRENGTH).map((lev) => ({ group: i + 1, lev, attr: [ofGroup(i, lev)] })),
    ),
    pibro_upgrade_resonance: RESONANCES.map((lev) => ({ lev, attr: ofResonance(lev) as Cell })),
    skill_desc: SKILLS.flatMap(({ does }, i) =>
      upTo(TOP_STAR).map((star) => ({
        id: skillId(i + 1, star),
        name: `pibro_skill${i + 1}`,
        icon: String(skillId(i + 1, 0)),
        base_desc: `pibro_skillText${i + 1}`,
        value_desc: shown(atLevel([does], star)),
      })),
    ),
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(ROBOTS.map(([id, , , , cn, en]) => [`pibro_${id}`, [cn, en] as const])),
    ...Object.fromEntries(
      SKILLS.flatMap(({ names, text }, i) => [
        [`pibro_skill${i + 1}`, names],
        [`pibro_skillText${i + 1}`, text],
      ]),
    ),
    pibro_text: ['可以陪伴机体出击的小机器人。', 'A little robot that goes along with a unit.'],
    pibro_drawsHelp: [
      '招募可获得机器人及其零件，每十次必得一台机器人。达到保底次数时必得心愿机器人，剩余次数见招募界面。',
      'Draws bring robots and parts of them, every tenth one a whole robot. After enough draws the robot of your wish is certain. The pool shows how many are left.',
    ],
    pibro_star: ['升星', 'Stars'],
    pibro_step: ['进阶', 'Steps'],
    '1_pibroUp_9': ['进阶 +{0}', 'Step {0}'],
    '1_pibroUp_19': ['等级属性 +{0}%', 'Levels give {0}% more'],
    '1_pibroUp_20': ['星级属性 +{0}%', 'Stars give {0}% more'],
    '1_pibroUp_23': ['强化总等级 {0}', 'Total strength {0}'],
    '1_pibroUp_26': ['当前强化总等级：{0}', 'Total strength: {0}'],
    '1_pibroUp_27': ['总等级 {0}', 'From {0} on'],
    '1_pibroUp_32': ['已激活共鸣：{0} 级', 'Resonance reached: {0}'],
  },

  codes: { [NOT_POSSIBLE]: ['该机器人暂时无法进行此操作', 'This is not possible for the robot now'] },
});
