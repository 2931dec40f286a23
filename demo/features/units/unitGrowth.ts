/*
 * Works out unit attributes, costs and skills by formula, once, when the module loads. The star,
 * level and breakthrough rows built here go out as tables and also serve the routes, which read
 * their limits and prices from them, so a changed formula moves both together. A route finds the
 * unit, checks it against its row, pays, and then writes the new level, step or star to the bag.
 * Battles get their share through the functions registered with `addsInFights`, which compute a
 * unit's attributes from its record and do not store them.
 */
import { evaluate } from '@/core/formula';
import type { AttrMap } from '@/units/data/HeroRecord';
import { count, listOf, picks, shape, takes, text } from '../../args';
import { addsInFights, SCORES } from '../../battle/attributes';
import type { Effect } from '../../battle/effects';
import { ACTIVE_EVERY, activeLevel, skillEffects, skillId } from '../../battle/skills';
import { NOT_ENOUGH } from '../../codes';
import { Deed, tell } from '../../deeds';
import { feature, type Row, refuse } from '../../feature';
import { GOLD, type ItemAmount, type Player } from '../../player';
import { reachStar } from './cloudSync';
import { tidySlots } from './sync';
import { giveUp, passiveSkill, servedBy, topStar, UNITS, type UnitRecord } from './units';

/*
 * How units grow: their attributes by star and level, what each step takes, and what their skills add.
 */

/** Of awakened units. */
export const TOP_STAR = 16;
/**
 * Keep this a multiple of the levels in a breakthrough: 240 / 20 gives the 12 rows of `stepRows`,
 * and the last of them is recognised by its level being exactly this one.
 */
export const TOP_LEVEL = 240;
const LEVELS_OF_STEP = 20;
const ENERGY = 4;

/**
 * Each item pays for three breakthroughs in a row, so four cover steps 0 to 11. More steps would
 * need more entries here.
 */
const CORE = [1021, 1022, 1023, 1024];
/**
 * The first is taken from star 5 to 9, the second from star 10 on.
 */
const [STAR_CRYSTAL, PRISM_CORE] = [1061, 1062];

/**
 * Calls `make` with 0 up to `count - 1`; rows that start at 1 add it themselves.
 */
const range = <T>(count: number, make: (index: number) => T): T[] => Array.from({ length: count }, (_, i) => make(i));

/** The shares of each job in hull, attack, armour and speed. */
const JOBS: Record<number, readonly [hull: number, attack: number, armour: number, speed: number]> = {
  1: [1.35, 0.75, 1.4, 0.9],
  2: [0.85, 1.3, 0.8, 1.15],
  3: [1.05, 0.9, 1.1, 1],
  4: [0.9, 1.2, 0.85, 0.95],
  5: [0.95, 0.95, 0.95, 1.1],
};

/** What units of a job are at a star, and what they grow by with each level. */
function atStar(job: number, rarity: number, star: number) {
  // A job without an entry in `JOBS` throws here, so a new job needs its shares first.
  const [hull, attack, armour, speed] = JOBS[job];
  // Each star multiplies strength by 1.16, on a base set by rarity. Rarity 4 gives 1.1 at star 1
  // and 1.276 at star 2.
  const strength = (0.7 + rarity * 0.1) * 1.16 ** (star - 1);
  // Job 1 of rarity 4 at star 1 gets 2400 * 1.35 * 1.1 = 3564. The growth per level is 5% of this
  // rounded value, here 178, so it rises with the star too.
  const hp = Math.round(2_400 * hull * strength);
  const atk = Math.round(260 * attack * strength);
  const def = Math.round(90 * armour * strength);
  return {
    hp_max: hp,
    atk,
    def,
    speed: Math.round(100 * speed),
    crit: 500 + star * 50,
    crit_damage: 15_000 + star * 100,
    hpGrow: Math.round(hp * 0.05),
    atkGrow: Math.round(atk * 0.05),
    defGrow: Math.round(def * 0.05),
    speedGrow: 1,
  };
}

/**
 * One row for each star a unit can have, from its first on. The costs in a row are those for
 * leaving that star, not for reaching it.
 */
export const starRows: Row[] = UNITS.flatMap(([bid, camp, job, rarity, first]) =>
  // Awakening goes one star beyond the top.
  range(topStar(rarity) - first + 2, (i) => {
    const star = first + i;
    // Rows at the top star and the awakened one have empty needs. `isMet` turns these down, so
    // raising by stars ends there.
    const isTop = star >= topStar(rarity);
    return {
      bid,
      star,
      ...atStar(job, rarity, star),
      hero_lev: star < 5 ? 1 : (star - 4) * 10,
      need1: isTop ? [] : [{ id: bid, star: first, num: star < 9 ? 1 : 2 }],
      need2: isTop ? [] : [{ camp: servedBy(camp), star: Math.min(5, Math.max(3, star - 2)), num: star < 7 ? 1 : 2 }],
      need3: isTop || star < 5 ? [] : [{ id: star < 10 ? STAR_CRYSTAL : PRISM_CORE, num: star - 4 }],
    };
  }),
);

/** The stars that levels take from 101 on. */
export const starForLevel = (level: number): number => (level <= 100 ? 0 : 6 + Math.ceil((level - 100) / 20));

/**
 * The row at index `level - 1` holds the price of going from that level to the next. The last row
 * has no price, which `priceOf` takes as the end.
 */
export const levelRows: Row[] = range(TOP_LEVEL, (i) => {
  // Level 100 asks for no stars, 101 to 120 for 7, 121 to 140 for 8, and 240 for 13. `sync_lev` is
  // 0 up to level 160 and then trails by 80, so level 161 has 81.
  const lv = i + 1;
  return {
    lv,
    need:
      lv === TOP_LEVEL
        ? []
        : [
            { id: ENERGY, num: 40 * lv },
            { id: GOLD, num: 100 * lv },
          ],
    need_star: starForLevel(lv),
    sync_lev: lv <= 160 ? 0 : lv - 80,
  };
});

/** The highest level that units of a star can have. */
export const levelCap = (star: number): number =>
  Number(levelRows.findLast((row) => Number(row.need_star) <= star)!.lv);
/** The breakthroughs that a level takes. */
export const stepsTo = (level: number): number => Math.ceil(level / LEVELS_OF_STEP) - 1;

/**
 * The sum of all breakthroughs so far, not the gain of the last one. Step 3 gives 3 * 4 * 300 =
 * 3600 hull and 6 speed; step 0 gives nothing.
 */
const atStep = (step: number) => ({
  add_hp: step * (step + 1) * 300,
  add_atk: step * (step + 1) * 32,
  add_def: step * (step + 1) * 10,
  speed: step * 2,
});

/**
 * Indexed by the breakthroughs already made, with the price of the next one. Step 4 allows levels
 * up to 100 and takes 10 of the second core: floor(4 / 3) = 1 and 5 + 1 * 5 = 10.
 */
export const stepRows: Row[] = range(TOP_LEVEL / LEVELS_OF_STEP, (step) => ({
  break_lev: step,
  max_lev: (step + 1) * LEVELS_OF_STEP,
  ...atStep(step),
  need: (step + 1) * LEVELS_OF_STEP === TOP_LEVEL ? [] : [{ id: CORE[Math.floor(step / 3)], num: 5 + (step % 3) * 5 }],
}));

/** What a unit has by itself, in the keys of the tables. */
export function grownTo(job: number, rarity: number, star: number, level: number, step: number): AttrMap {
  // The growth values are split off so that they don't end up among the attributes; `own` keeps
  // the rest.
  const { hpGrow, atkGrow, defGrow, speedGrow, ...own } = atStar(job, rarity, star);
  // Both sources have a `speed`, and spreading them would keep just one. It is taken out here and
  // summed below, while the `add_` keys stay apart from the unit's own values.
  const { speed, ...added } = atStep(step);
  // Level 1 is the base and has gained nothing. With 3564 hull and 178 growth, level 11 has 3564 +
  // 1780 = 5344.
  const gained = level - 1;
  return {
    ...added,
    ...own,
    hp_max: own.hp_max + hpGrow * gained,
    atk: own.atk + atkGrow * gained,
    def: own.def + defGrow * gained,
    speed: own.speed + speed + speedGrow * gained,
  };
}

/** Skills that add to their unit, by job; `x` is the skill's level. */
const PASSIVE = [
  // job, place, names, descriptions, attributes, what the description shows
  [1, 1, '厚重装甲', 'Heavy plating', '生命提升{0}%。', 'Hull rises by {0}%.', { hp_max_per: 'x*200+400' }, 'x*2+4'],
  [1, 2, '铜墙铁壁', 'Bulwark', '防御提升{0}%。', 'Armour rises by {0}%.', { def_per: 'x*300+500' }, 'x*3+5'],
  [1, 3, '不屈', 'Unyielding', '受到的伤害降低{0}%。', 'Takes {0}% less damage.', { damage_r: 'x*100+200' }, 'x+2'],
  [2, 1, '锋刃', 'Keen edge', '攻击提升{0}%。', 'Attack rises by {0}%.', { atk_per: 'x*200+400' }, 'x*2+4'],
  [2, 2, '弱点洞察', 'Weak spots', '暴击率提升{0}%。', 'Critical hits rise by {0}%.', { crit: 'x*200+300' }, 'x*2+3'],
  [
    2,
    3,
    '致命一击',
    'Coup de grâce',
    '暴击伤害提升{0}%。',
    'Critical damage rises by {0}%.',
    { crit_damage: 'x*500' },
    'x*5',
  ],
  [
    3,
    1,
    '协同护盾',
    'Linked shields',
    '生命提升{0}%。',
    'Hull rises by {0}%.',
    { hp_max_per: 'x*150+300' },
    'x*15+30/10',
  ],
  [3, 2, '战场预判', 'Foresight', '速度提升{0}点。', 'Speed rises by {0}.', { speed: 'x*4+6' }, 'x*4+6'],
  [
    3,
    3,
    '稳固核心',
    'Steady core',
    '效果抵抗提升{0}%。',
    'Effect resistance rises by {0}%.',
    { hit_magic_r: 'x*300' },
    'x*3',
  ],
  [4, 1, '重型弹药', 'Heavy ordnance', '攻击提升{0}%。', 'Attack rises by {0}%.', { atk_per: 'x*200+300' }, 'x*2+3'],
  [
    4,
    2,
    '火力覆盖',
    'Saturation',
    '技能伤害提升{0}%。',
    'Skill damage rises by {0}%.',
    { skill_damage: 'x*200+200' },
    'x*2+2',
  ],
  [
    4,
    3,
    '校准射击',
    'Calibrated fire',
    '效果命中提升{0}%。',
    'Effect accuracy rises by {0}%.',
    { hit_magic: 'x*300' },
    'x*3',
  ],
  [
    5,
    1,
    '战地维修',
    'Field repairs',
    '治疗效果提升{0}%。',
    'Repairs given rise by {0}%.',
    { cure: 'x*300+400' },
    'x*3+4',
  ],
  [5, 2, '轻量骨架', 'Light frame', '速度提升{0}点。', 'Speed rises by {0}.', { speed: 'x*5+5' }, 'x*5+5'],
  [
    5,
    3,
    '应急协议',
    'Emergency protocol',
    '受到的治疗提升{0}%。',
    'Repairs received rise by {0}%.',
    { be_cure: 'x*300' },
    'x*3',
  ],
] as const;

/** What units do in battles, by job. */
const ACTIVE = [
  [
    1,
    '重拳',
    'Heavy punch',
    '突进',
    'Charge',
    '对前排造成{0}%攻击的伤害并占据阵位。',
    'Deals {0}% of its attack to the front and takes a place there.',
  ],
  [
    2,
    '斩击',
    'Slash',
    '连斩',
    'Double cut',
    '对目标造成{0}%攻击的伤害，并立即追击一次。',
    'Deals {0}% of its attack and strikes once more at once.',
  ],
  [
    3,
    '点射',
    'Burst',
    '援护',
    'Cover',
    '为最虚弱的队友提供相当于攻击{0}%的护盾，并为其分担{1}%的伤害。',
    'Shields the weakest teammate for {0}% of its attack, and takes {1}% of the damage for it.',
  ],
  [
    4,
    '炮击',
    'Shelling',
    '燃烧弹',
    'Incendiaries',
    '对前排造成{0}%攻击的伤害并使其灼烧。',
    'Deals {0}% of its attack to the front and sets it on fire.',
  ],
  [
    5,
    '干扰射线',
    'Jamming ray',
    '修复光束',
    'Repair beam',
    '修复最虚弱的队友，数值为攻击的{0}%。',
    'Repairs the weakest teammate by {0}% of its attack.',
  ],
] as const;

/** The keywords of the active skills. */
const AFFIXES: Record<number, number[]> = { 2: [3], 3: [1], 4: [2] };

/**
 * The order of the effects decides which number fills {0} and which {1} in the description.
 */
const numbers = (effects: readonly Effect[]) => effects.map(({ by }) => by);

/**
 * `more` is spread last, so it replaces the empty `affix_id` and the `cd` of 0. The names built
 * from `id` must match the keys under `texts`, where those of the active skills are written as
 * `job * 100` and `job * 100 + 1`.
 */
const skillText = (id: number, values: readonly (string | number)[], more: Row = {}): Row => ({
  id,
  name: `skill_${id}`,
  icon: String(id),
  label: `skill_${id}`,
  base_desc: `skill_${id}_text`,
  value_desc: values.map((value) => ({ value })),
  affix_id: [],
  cd: 0,
  ...more,
});

/** The unit levels at which the active skill and the passive ones open, and the levels of the passive ones by star. */
const SKILLS_OPEN = [1, 20, 60, 100];
/**
 * In the order of the places 1 to 3, so a place finds its function at `place - 1`. At star 10 the
 * levels are 4, 3 and 2; at star 1 all three are 1.
 */
const PASSIVE_LEVELS = [
  (star: number) => 1 + Math.floor(star / 3),
  (star: number) => 1 + Math.floor((star - 1) / 4),
  (star: number) => 1 + Math.floor((star - 1) / 5),
] as const;

/** What a unit has by itself; in a sync slot by the level and the breakthroughs that it shares. */
export function ownAttributes({ id, job, star, level, syncLevel, steps, syncHeroSteps }: UnitRecord): AttrMap {
  // The unit must be listed in `UNITS`; an unknown id throws here.
  const rarity = UNITS.find(([own]) => own === id)![3];
  // A shared value of 0 or none counts as absent, and the unit's own is used.
  return grownTo(job, rarity, star, syncLevel || level, syncHeroSteps || steps);
}

// Runs on import, so the module must be loaded before battles can count these attributes.
addsInFights('heroAttr', ownAttributes);
// Registers one function for each row of `PASSIVE`. Each is asked about units of other jobs too
// and answers those with an empty object.
for (const [job, place, , , , , value] of PASSIVE) {
  addsInFights('heroSkillAttr', (unit) => {
    // Index 0 of `SKILLS_OPEN` belongs to the active skill, so the place is used without
    // subtracting 1: places 1, 2 and 3 open at levels 20, 60 and 100. A shared level counts here
    // like an own one.
    if (unit.job !== job || (unit.syncLevel || unit.level) < SKILLS_OPEN[place]) return {};
    const level = PASSIVE_LEVELS[place - 1](unit.star);
    // For job 1, place 1 at star 10 the skill level is 4, and 'x*200+400' gives 1200 where the
    // description shows 12%. The two formulas stand side by side in `PASSIVE` and have to change
    // together.
    return Object.fromEntries(Object.entries(value).map(([key, formula]) => [key, evaluate(formula, level)]));
  });
}

const [NOT_POSSIBLE, SHARED] = [5001, 5002];

/**
 * The frame of the routes below: `growth` makes its checks, pays, and returns just the fields that
 * change.
 */
function change(player: Player, idAlias: string, growth: (unit: UnitRecord) => Partial<UnitRecord>): void {
  const unit = player.data.bagData.heroMap[idAlias] ?? refuse(NOT_POSSIBLE);
  // `growth` runs before `changeBag` is called, so a refusal inside it leaves the unit as it was.
  player.changeBag({ heroMap: { [idAlias]: growth(unit) } });
}

/**
 * Gives an empty list for a missing row or an empty column, so callers can use the result without
 * checking. The cast is for the compiler and checks nothing at run time.
 */
export const costsIn = (row: Row | undefined, column: string) =>
  (row?.[column] || []) as unknown as readonly ItemAmount[];

/**
 * An empty price means that there is no next step, not that it is free. This is what stops levels
 * and breakthroughs at their last row.
 */
function priceOf(rows: readonly Row[], index: number): readonly ItemAmount[] {
  const need = costsIn(rows[index], 'need');
  return need.length > 0 ? need : refuse(NOT_POSSIBLE);
}

/** Stand in for a unit of 3 stars and more when others rise. */
export const STAND_INS = [1072, 1073, 1074];
export const FIRST_STAND_IN = 3;
/**
 * Stars 3, 4 and 5 give 1072, 1073 and 1074; other stars give undefined.
 */
export const standInFor = (star: number): number => STAND_INS[star - FIRST_STAND_IN];

/** Whether the picks are what a star takes: other units of the right kind, or items that stand in for them. */
function isMet(
  player: Player,
  hero: string,
  needs: Row[string] | undefined,
  picks: readonly (string | number)[],
): boolean {
  // Reads the first need alone, so a column must not list two kinds of units.
  const [need] = needs as readonly { id?: number; camp?: number; star: number; num: number }[];
  // After the last star nothing leads further.
  if (picks.length !== need?.num) return false;
  // Numbers are item ids and strings are keys of units in the bag. Items can replace units of a
  // camp but not the copies that `need1` asks for by `id`.
  return picks.every((pick, i) => {
    if (typeof pick === 'number') return need.camp !== undefined && pick === standInFor(need.star);
    const { id, race, star } = player.data.bagData.heroMap[pick] ?? refuse(NOT_POSSIBLE);
    // The star must match exactly; a unit with more stars is turned down as well. A need without
    // an id or a camp leaves that part open.
    const isRight = star === need.star && (need.id ?? id) === id && (!need.camp || need.camp === race);
    return isRight && pick !== hero && picks.indexOf(pick) === i;
  });
}

export default feature({
  routes: {
    'game.heroHandler.heroUpLevel': takes({ heroId: text, addLevel: count }, (player, { heroId, addLevel }) => {
      change(player, heroId, ({ level, star, steps, syncLevel }) => {
        if (syncLevel) refuse(SHARED);
        // Two limits apply, and the lower one counts. With 5 breakthroughs and 6 stars that is
        // min(120, 100) = 100.
        if (level + addLevel > Math.min((steps + 1) * LEVELS_OF_STEP, levelCap(star))) refuse(NOT_POSSIBLE);
        // Adds up the price of each level passed. From level 10, two levels take 400 + 440 energy
        // and 1000 + 1100 gold.
        player.spend(range(addLevel, (i) => priceOf(levelRows, level - 1 + i)).flat());
        return { level: level + addLevel };
      });
      // Reached only when the change went through, so refused requests don't count as deeds.
      tell(player, Deed.raise, addLevel);
      tidySlots(player);
    }),

    'game.heroHandler.heroSteps': takes({ heroId: text }, (player, { heroId }) => {
      change(player, heroId, ({ level, steps, syncLevel }) => {
        if (syncLevel) refuse(SHARED);
        // The unit must have used up its present limit: after 2 breakthroughs the next one needs
        // level 60.
        if (level < (steps + 1) * LEVELS_OF_STEP) refuse(NOT_POSSIBLE);
        // `steps` is also the index of the row to pay for. After 11 breakthroughs that row has no
        // price, and the request is refused.
        player.spend(priceOf(stepRows, steps));
        return { steps: steps + 1 };
      });
    }),

    'game.heroHandler.heroUpStar': takes(
      { costs: listOf(shape({ heroId: text, cost1: picks, cost2: picks })) },
      (player, { costs }) => {
        // One request can raise several units. They are handled in the order given, each with its
        // own picks.
        for (const { heroId, cost1, cost2 } of costs) {
          change(player, heroId, ({ id, star, level, syncLevel }) => {
            const row = starRows.find((one) => one.bid === id && one.star === star) ?? refuse(NOT_POSSIBLE);
            // Unlike levels and breakthroughs, stars can be raised in a sync slot, and there the
            // shared level counts. Star 6 asks for level 20.
            if ((syncLevel || level) < Number(row.hero_lev)) refuse(NOT_POSSIBLE);
            if (!isMet(player, heroId, row.need1, cost1) || !isMet(player, heroId, row.need2, cost2))
              refuse(NOT_ENOUGH);
            // Comes after all the checks, since it uses up the chosen units along with the items
            // of `need3`.
            giveUp(player, [...cost1, ...cost2], costsIn(row, 'need3'));
            reachStar(player, id, star + 1);
            return { star: star + 1 };
          });
        }
      },
    ),

    'game.heroHandler.lockHero': takes({ heroId: text }, (player, { heroId }) => {
      // Switches between 0 and 1; a unit without the field counts as unlocked and gets 1.
      change(player, heroId, ({ lock }) => ({ lock: lock ? 0 : 1 }));
    }),
  },

  codes: {
    [NOT_POSSIBLE]: ['当前无法进行该操作', 'This is not possible now'],
    [SHARED]: ['同步中的机体随共享等级提升', 'Units in sync slots rise with the shared level'],
  },

  tables: {
    hero_star: starRows,
    heroLv: levelRows,
    heroPromotion: stepRows,
    heroSkillLv: range(TOP_STAR, (i) => ({
      star: i + 1,
      normalSkill_lev: 1,
      activeSkill_lev: activeLevel(i + 1),
      ...Object.fromEntries(PASSIVE_LEVELS.map((levelAt, place) => [`passiveSkill${place + 1}_lev`, levelAt(i + 1)])),
    })),
    skillPassive: PASSIVE.map(([job, place, , , , , value]) => ({ id: passiveSkill(job, place), value })),
    skill_desc: [
      ...PASSIVE.map(([job, place, , , , , , shown]) => skillText(passiveSkill(job, place), [shown])),
      ...ACTIVE.flatMap(([job]) => [
        skillText(skillId(job, 'normalSkill'), numbers(skillEffects(job, 'normalSkill'))),
        skillText(skillId(job, 'activeSkill'), numbers(skillEffects(job, 'activeSkill')), {
          cd: ACTIVE_EVERY,
          affix_id: AFFIXES[job] ?? [],
        }),
      ]),
    ],
    public: [{ name: 'hero_skill_unlock', value: SKILLS_OPEN }],
    massProduceConfig: [],
    attrConfigBase: Object.entries(SCORES).map(([name, scoreEquip]) => ({ name, scoreEquip })),
  },

  texts: {
    ...Object.fromEntries(
      PASSIVE.flatMap(([job, place, cn, en, cnText, enText]) => [
        [`skill_${passiveSkill(job, place)}`, [cn, en]],
        [`skill_${passiveSkill(job, place)}_text`, [cnText, enText]],
      ]),
    ),
    ...Object.fromEntries(
      ACTIVE.flatMap(([job, hitCn, hitEn, cn, en, cnText, enText]) => [
        [`skill_${job * 100}`, [hitCn, hitEn]],
        [`skill_${job * 100}_text`, ['造成{0}%攻击的伤害。', 'Deals {0}% of its attack.']],
        [`skill_${job * 100 + 1}`, [cn, en]],
        [`skill_${job * 100 + 1}_text`, [cnText, enText]],
      ]),
    ),
  },
});
