/*
 * Runs the carrier: training raises its level, certain levels grant chances to open a tech, and an
 * open tech learns skills on nine floors. A skill id holds its tech, floor and slot, and much of
 * the code works these out from the id. The routes check a request, take the price if there is
 * one, and then write a partial change under shipData. Learnt skills strengthen the ship through
 * addsToShip, while the slot 1 skills in use go into fights through shipHelpersOf, in the player's
 * order.
 */
import { sumAttr } from '@/units/data/attributes';
import { count, int, listOf, oneOf, takes } from '../../args';
import { atLevel, type Effect, filled } from '../../battle/effects';
import type { Helper } from '../../battle/fight';
import { addsToShip, shipAttack, shipCombat } from '../../battle/ship';
import { lookOf, type Skill } from '../../battle/skills';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import { GOLD } from '../../player';

/*
 * The player's ship: its training, and the techs with the skills of their nine floors.
 */

interface Tech {
  /**
   * Ids of the learnt skills. Each adds its bonus to the ship, in use or not.
   */
  skillList: number[];
  /**
   * From the floor to the id of the one skill in use there.
   */
  useSkillMap: Record<string, number>;
  mode: number;
  /**
   * Floors, not skill ids: those where the skill in use is the one to cast, in the player's order
   * and without repeats.
   */
  skillSort: number[];
}

interface Ship {
  /**
   * Counts single trainings, five of which make one level that players see: 63 shows as 13.
   */
  level: number;
  /**
   * A stored copy of what shipCombat gives, renewed in settled.
   */
  combat: number;
  /**
   * Chances to open a tech that are still unused.
   */
  openLockNum: number;
  techMap: Record<string, Tech>;
}

declare module '../../player' {
  interface UserData {
    shipData: Ship;
  }
}

/** At this level of the player's there is a base for support robots. */
export const SUPPORT_LEVEL = 18;
/**
 * The one code for the refusals here, from a training past the top to a wrong list of floors.
 */
const NOT_OPEN = 1601;
/** How the skills of a tech follow each other. */
const [IN_TURN, BY_PRIORITY] = [1, 2];
const [ALLOY, CORE] = [2018, 2019];
const BIG_LEVELS = 40;
const STEPS = 5;
const FLOORS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

const stuff = materials(
  ['用于强化母舰。', 'Improves the carrier.'],
  [
    [ALLOY, 4, 'metal_ship', '舰装合金', 'Hull alloy', 1_860],
    [CORE, 5, 'reactor_ship', '科技核心', 'Tech core', 44],
  ],
);

/**
 * The ids have to run from 1 without gaps, because the texts look a tech up as TECHS[tech - 1].
 * Each id also needs its entry in CASTS.
 */
const TECHS = [
  // id, skeleton, names, description
  [1, 'ship1', '星火主炮', 'Starfire', '以舰炮齐射压制敌阵。', 'Holds the enemy down with broadsides.'],
  [2, 'ship2', '幽能屏障', 'Aegis', '展开能量屏障保护友军。', 'Spreads energy domes over the own side.'],
  [3, 'ship3', '蜂群机库', 'Hive', '放出无人机群骚扰敌军。', 'Sends swarms of drones.'],
  [4, 'ship4', '零度引擎', 'Zero Drive', '拖慢敌方的行动。', 'Slows the enemy down.'],
  [5, 'ship5', '天罚信标', 'Verdict', '召来轨道打击。', 'Calls strikes from orbit.'],
] as const;

/** The three skills of a floor: one to cast, and two that make the ship stronger. */
const SKILLS = [
  ['全开', 'Surge', 'atk'],
  ['装甲', 'Plating', 'hp_max'],
  ['校准', 'Tuning', 'speed'],
] as const;
const ROMAN = ['I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX'];

/**
 * Floors 1, 2 and 3 give 3, 4 and 2 rounds, and then the pattern repeats.
 */
const restOf = (floor: number): number => 2 + (floor % 3);
const energyOf = (floor: number): number => 20 + 5 * floor;

/**
 * Tech 2, floor 5 and slot 1 give 251; techOf takes 2 from it and floorOf 25 % 10 = 5. Floor and
 * slot have one digit each, so a tenth floor would spill over into the tech.
 */
const skillId = (tech: number, floor: number, slot: number): number => tech * 100 + floor * 10 + slot;
const techOf = (skill: number): number => Math.floor(skill / 100);
const floorOf = (skill: number): number => Math.floor(skill / 10) % 10;

/**
 * 5 techs with 9 floors of 3 skills make 135 entries. The kind counts from 0 and the slot in the
 * id from 1, hence the i + 1.
 */
const tree = TECHS.flatMap(([tech]) =>
  FLOORS.flatMap((floor) => SKILLS.map((_, i) => ({ id: skillId(tech, floor, i + 1), tech, floor, kind: i }))),
);

// ---- What the skills do that are cast

type Cast = readonly [does: Effect, text: readonly [string, string], look: Parameters<typeof lookOf>[1]];

/** By tech; `x` is the floor. */
const CASTS: Record<number, Cast> = {
  1: [
    { what: 'harm', whom: 'enemies', by: 'x*20+80' },
    ['对全体敌人造成母舰攻击{0}%的伤害。', 'Hits all enemies for {0}% of the carrier’s attack.'],
    { missile: 2 },
  ],
  2: [
    { what: 'dome', whom: 'team', by: 'x*40+160', lasts: 3 },
    [
      '全队共享相当于母舰攻击{0}%的护盾，持续3回合。',
      'Shields the team as a whole for {0}% of the carrier’s attack, for 3 rounds.',
    ],
    {},
  ],
  3: [
    { what: 'harm', whom: 'front', by: 'x*30+120' },
    ['对敌方前排造成母舰攻击{0}%的伤害。', 'Hits the enemy’s front for {0}% of the carrier’s attack.'],
    { cast: 'ship_beam' },
  ],
  4: [
    { what: 'speed', whom: 'enemies', by: 'x*2+10', lowers: true, lasts: 2 },
    ['降低全体敌人{0}%速度，持续2回合。', 'Slows all enemies by {0}% for 2 rounds.'],
    {},
  ],
  5: [
    { what: 'harm', whom: 'weakestEnemy', by: 'x*60+240' },
    ['对最虚弱的敌人造成母舰攻击{0}%的伤害。', 'Hits the weakest enemy for {0}% of the carrier’s attack.'],
    { cast: 'ship_beam' },
  ],
};

/**
 * Meant for slot 1, as the slot is not looked at: 252 would give the effect of 251. An id whose
 * tech has no entry in CASTS throws.
 */
const castOf = (id: number): Skill => ({
  id,
  action: 'skill1',
  does: atLevel([CASTS[techOf(id)][0]], floorOf(id)),
});

/** What a ship does with the skills on these floors of a tech, in their order. */
export const shipHelpers = (tech: number, floors: readonly number[], atk: number): Helper[] =>
  floors.map((floor) => ({
    kind: 'shipSkill',
    id: 0,
    atk,
    skill: castOf(skillId(tech, floor, 1)),
    first: 1,
    every: restOf(floor),
    energy: energyOf(floor),
  }));

/**
 * A tech that is not open gives an empty list, because newTech has no floors in skillSort.
 */
export function shipHelpersOf(player: Player, techId: number): Helper[] {
  const { mode, skillSort } = shipOf(player).techMap[techId] ?? newTech();
  const inTurn = mode === IN_TURN;
  return shipHelpers(techId, skillSort, shipAttack(player)).map((helper) => ({ ...helper, inTurn }));
}

/** What the ship is worth: by itself, by its level, and by the skills that it has learnt. */
const BARE = { hp_max: 2_400, atk: 160, def: 48, speed: 6 };
/**
 * 63 trainings add 8190 hull, 504 attack, 126 defence and floor(63 / 5) = 12 speed.
 */
const trained = (lev: number) => ({ hp_max: 130 * lev, atk: 8 * lev, def: 2 * lev, speed: Math.floor(lev / STEPS) });
/**
 * The kind is the slot less one and picks the entry. Skill 153 has kind 2 on floor 5, which makes
 * 5 speed and 100 defence.
 */
const bonusOf = (kind: number, floor: number): Record<string, number> =>
  [{ atk: 60 * floor }, { hp_max: 900 * floor }, { speed: floor, def: 20 * floor }][kind];

/** Players see a level for so many trainings. */
export const shownAt = (level: number): number => Math.floor(level / STEPS) + 1;

/** What a training takes; none at the end. */
const costOf = (level: number): ItemAmount[] => {
  // An empty list means that no training is left, not that one is free. Level 199 shows as 40 and
  // has a price, level 200 would show as 41 and has none. At level 63 it is 20 + 8 * 13 = 124
  // alloy and 52,000 gold.
  const big = shownAt(level);
  if (big > BIG_LEVELS) return [];
  return [
    { id: ALLOY, num: 20 + 8 * big },
    { id: GOLD, num: 4_000 * big },
  ];
};

/** The first tech is open to all, and every few displayed levels bring the chance for another one. */
export const LEVELS_PER_TECH = 4;
/**
 * The total that a level has brought, used chances included: 1 at level 0, 2 from level 15 (shown
 * as 4) and all 5 from level 75 (shown as 16).
 */
const chancesAt = (level: number): number => Math.min(TECHS.length, 1 + Math.floor(shownAt(level) / LEVELS_PER_TECH));

const shipOf = (player: Player): Ship => player.data.userData.shipData;

/** From this level on the ship counts in the power of teams. */
const COUNTS_FROM = 10;
/**
 * The level tested is the player's, not that of the ship.
 */
export const carrierPower = (player: Player): number =>
  player.data.userData.level >= COUNTS_FROM ? shipCombat(player) : 0;

/**
 * For routes, which have to stop at a tech that is not open, where shipHelpersOf goes on with an
 * empty one.
 */
const techAt = (player: Player, techId: number): Tech => shipOf(player).techMap[techId] ?? refuse(NOT_OPEN);
const newTech = (): Tech => ({ skillList: [], useSkillMap: {}, mode: IN_TURN, skillSort: [] });

/** One that has learnt and uses a skill on each of so many floors. */
function grown(tech: number, floors: number): Tech {
  // The slot goes round with the floor as 2, 3, 1, so the skills to cast fall on floors 3, 6 and
  // 9. Seven floors thus give a skillSort of [3, 6], and two floors an empty one.
  const skills = FLOORS.slice(0, floors).map((floor) => skillId(tech, floor, (floor % 3) + 1));
  const active = skills.filter((id) => id % 10 === 1).map(floorOf);
  return {
    skillList: skills,
    useSkillMap: Object.fromEntries(skills.map((id) => [floorOf(id), id])),
    mode: IN_TURN,
    skillSort: active,
  };
}

/**
 * Callers pass just the keys that change and count on changeUser to merge nested objects. Lists
 * are handed over whole.
 */
const change = (player: Player, delta: object): void => player.changeUser({ shipData: delta });

addsToShip((player) => {
  const { level, techMap } = shipOf(player);
  const skills = Object.values(techMap).flatMap(({ skillList }) => skillList);
  return sumAttr([BARE, trained(level), ...skills.map((id) => bonusOf((id % 10) - 1, floorOf(id)))]);
});

export const carrierLevel = (player: Player): number => shipOf(player).level;
export const shownCarrierLevel = (player: Player): number => shownAt(carrierLevel(player));

export default feature({
  // The chance that chancesAt already counts at level 0. Training adds differences later on, so
  // this first one has to be given here.
  begin: () => ({ userData: { shipData: { openLockNum: 1 } } }),
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      shipData: { level: 63, combat: 0, techMap: { 1: grown(1, 7), 2: grown(2, 5), 3: grown(3, 2) } },
    },
  }),

  /** Many features make the ship stronger. */
  settled(player) {
    // Compared first, so that an unchanged value causes no write.
    const combat = shipCombat(player);
    if (combat !== shipOf(player).combat) change(player, { combat });
  },

  routes: {
    'game.shipHandler.upgradeShip': takes({ upLevel: count }, (player, { upLevel }) => {
      const { level, openLockNum } = shipOf(player);
      // Each training is priced at its own level, since the price may rise on the way: three from
      // level 63 take 124 + 124 + 132 = 380 alloy.
      const costs = Array.from({ length: upLevel }, (_, i) => costOf(level + i));
      // A single training past the top refuses the whole request before anything is paid.
      if (costs.some((cost) => cost.length === 0)) refuse(NOT_OPEN);
      player.spend(costs.flat());
      // The difference of the two totals grants a chance when a threshold is crossed: from level
      // 14 to 15 it is 2 - 1 = 1, from 15 to 16 it is 0.
      change(player, {
        level: level + upLevel,
        openLockNum: openLockNum + chancesAt(level + upLevel) - chancesAt(level),
      });
      return {};
    }),

    'game.shipHandler.openTechLock': takes({ techId: int }, (player, { techId }) => {
      const { openLockNum, techMap } = shipOf(player);
      // CASTS serves as the list of the techs that exist, so an unknown id is refused before it
      // uses up a chance.
      if (openLockNum < 1 || techMap[techId] || !CASTS[techId]) refuse(NOT_OPEN);
      change(player, { openLockNum: openLockNum - 1, techMap: { [techId]: newTech() } });
    }),

    'game.shipHandler.openSkillLock': takes({ techId: int, pos: int, skillId: int }, (player, { techId, skillId }) => {
      const { skillList } = techAt(player, techId);
      // The id has to exist and to belong to this tech, or it would be saved under the wrong one.
      const isOfTech = tree.some(({ id, tech }) => id === skillId && tech === techId);
      if (!isOfTech || skillList.includes(skillId)) refuse(NOT_OPEN);
      player.spend([{ id: CORE, num: floorOf(skillId) }]);
      change(player, { techMap: { [techId]: { skillList: [...skillList, skillId] } } });
    }),

    'game.shipHandler.setTechSkill': takes({ techId: int, skillId: int }, (player, { techId, skillId }) => {
      const { skillList, skillSort, ...tech } = techAt(player, techId);
      if (techOf(skillId) !== techId || !skillList.includes(skillId)) refuse(NOT_OPEN);
      // The floor is the key, so the skill replaces the one in use there so far.
      const useSkillMap: Record<string, number> = { ...tech.useSkillMap, [floorOf(skillId)]: skillId };
      const active = Object.values(useSkillMap).filter((id) => id % 10 === 1);
      const floors = active.map(floorOf);
      // The order is the player's: what is new comes last.
      const kept = skillSort.filter((floor) => floors.includes(floor));
      // A Set keeps the first of equal entries, so the kept floors stay in front: with [3, 6] and
      // a skill to cast newly set on floor 1, [3, 6, 1, 3, 6] becomes [3, 6, 1]. Putting another
      // slot on floor 3 drops it and leaves [6].
      change(player, { techMap: { [techId]: { useSkillMap, skillSort: [...new Set([...kept, ...floors])] } } });
    }),

    'game.shipHandler.changeMode': takes(
      { techId: int, mode: oneOf(IN_TURN, BY_PRIORITY) },
      (player, { techId, mode }) => {
        // Called for its refusal; the tech itself is not needed.
        techAt(player, techId);
        change(player, { techMap: { [techId]: { mode } } });
      },
    ),

    'game.shipHandler.changeSkillSort': takes({ techId: int, list: listOf(int) }, (player, { techId, list }) => {
      const { skillSort } = techAt(player, techId);
      // skillSort has no repeats, so equal length and finding each of its floors prove a mere
      // reordering. [3, 3] fails against [3, 6] because 6 is missing.
      const isReordered = list.length === skillSort.length && skillSort.every((floor) => list.includes(floor));
      if (!isReordered) refuse(NOT_OPEN);
      change(player, { techMap: { [techId]: { skillSort: list } } });
    }),
  },

  tables: {
    ...stuff.tables,
    mothership_config: Object.entries(BARE).map(([name, value]) => ({ name, value: [value] })),
    mothership_tech: TECHS.map(([type, spine]) => ({
      type,
      spine,
      name: `ship_tech${type}`,
      desc: `ship_tech${type}_desc`,
      preview_skill: FLOORS.slice(0, 6).map((floor) => skillId(type, floor, (floor % 3) + 1)),
    })),
    mothership_tech_lev: Array.from({ length: BIG_LEVELS * STEPS + 1 }, (_, lev) => ({
      lev,
      big_lev: Math.floor(lev / STEPS) + 1,
      small_lev: lev % STEPS,
      cost: costOf(lev),
      attr: trained(lev),
    })),
    C_skillActive: tree.filter(({ kind }) => kind === 0).map(({ id, tech }) => lookOf(castOf(id), CASTS[tech][2])),
    mothership_tech_skilltree: tree.map(({ id, tech, floor }) => ({ skill_id: id, type: tech, pos: floor })),
    mothership_skill: tree.map(({ id, floor, kind }) => ({
      id,
      name: `ship_skill${id}`,
      desc: `ship_skill${id}_desc`,
      cd: kind === 0 ? restOf(floor) : 0,
      energy: kind === 0 ? energyOf(floor) : 0,
      is_active: kind === 0 ? 1 : 0,
      cost: [{ id: CORE, num: floor }],
      attr: bonusOf(kind, floor),
    })),
    system_open: [
      { id: 113, condition: 'level=10', icon: '', text: 'unlock_tip_level' },
      { id: 176, condition: 'level=16', icon: '', text: 'unlock_tip_level' },
      { id: 177, condition: `level=${SUPPORT_LEVEL}`, icon: '', text: 'unlock_tip_level' },
      { id: 115, condition: `level=${COUNTS_FROM}`, icon: '', text: 'unlock_tip_level' },
    ],
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(
      TECHS.flatMap(([id, , cn, en, cnText, enText]) => [
        [`ship_tech${id}`, [cn, en]],
        [`ship_tech${id}_desc`, [cnText, enText]],
      ]),
    ),
    ...Object.fromEntries(
      tree.flatMap(({ id, tech, floor, kind }) => {
        const [cn, en, attr] = SKILLS[kind];
        // All three texts are made for each skill, and attr then picks the one that fits its kind.
        const texts: Record<string, readonly [string, string]> = {
          atk: filled(CASTS[tech][1], [CASTS[tech][0]], floor),
          hp_max: [`母舰生命 +${900 * floor}。`, `Carrier hull +${900 * floor}.`],
          speed: [`母舰速度 +${floor}，防御 +${20 * floor}。`, `Carrier speed +${floor}, armour +${20 * floor}.`],
        };
        const [, , techCn, techEn] = TECHS[tech - 1];
        return [
          [`ship_skill${id}`, [`${techCn}${cn} ${ROMAN[floor - 1]}`, `${techEn} ${en} ${ROMAN[floor - 1]}`]],
          [`ship_skill${id}_desc`, texts[attr]],
        ];
      }),
    ),
    '6_science_10002': ['拥有 {0}，需要 {1}', 'You have {0} of {1}'],
    '6_science_10003': ['<color={0}>{1}</color> / {2}', '<color={0}>{1}</color> / {2}'],
    '2_10050': ['冷却 {0} 回合', 'Every {0} rounds'],
    '2_10051': ['无冷却', 'No cool-down'],
    '1_carrier_10023': ['主动技能', 'Active skill'],
    '1_carrier_10024': ['被动技能', 'Passive skill'],
    '1_carrier_10025': ['冷却 {0} 回合', 'Every {0} rounds'],
    '1_carrier_10026': ['能量 {0}', 'Energy {0}'],
    '1_carrier_10027': ['前往晋升', 'To the captain'],
    '1_carrier_10046': [
      `没有可用的激活次数：母舰每训练${LEVELS_PER_TECH}级获得一次`,
      `No tech can be activated now: every ${LEVELS_PER_TECH} levels of the carrier allow one more`,
    ],
    '1_carrier_10047': ['前往激活', 'To the techs'],
    '6_personal_10016': ['未激活', 'Not activated'],
    mothership_skilltree_tips1: ['晋升为 {0} 后开放', 'Opens with the rank of {0}'],
  },

  codes: { [NOT_OPEN]: ['尚未解锁', 'Not unlocked yet'] },
});
