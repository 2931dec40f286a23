import { partition } from 'es-toolkit';
import { Deed, tell } from '../../deeds';
import { type DeepPartial, feature, refuse, table } from '../../feature';
import { DELETED } from '../../merge';
import { DIAMOND, type ItemAmount, type Player } from '../../player';
import { isBeginner } from '../app/account';
import { FIRST_CHIPS } from './chips';
import { FIRST_EQUIPMENT } from './gear';

/*
 * The player's units. An owned one is a record of its own in `heroMap`, so a unit gained twice stands there twice.
 */

declare module '../../player' {
  interface UserData {
    heroStarMap: Record<string, number>;
  }
  interface BagData {
    heroBagNum: number;
    heroMap: Record<string, UnitRecord>;
    /** How many copies of a unit the player ever had. */
    heroCountMap: Record<string, number>;
  }
}

const LAST_ONE = 10_144;

/**
 * Takes what was picked as a price, units by their key and items by their id, and what else is to be paid: all or nothing.
 * Players keep their last unit.
 */
export function giveUp(player: Player, picked: readonly (string | number)[], price: readonly ItemAmount[] = []): void {
  const items = picked.filter((pick) => typeof pick === 'number').map((id) => ({ id, num: 1 }));
  const units = picked.filter((pick) => typeof pick === 'string');
  if (new Set(units).size === unitsOwned(player)) refuse(LAST_ONE);
  player.spend([...items, ...price]);
  // An empty map would take all units away.
  if (units.length === 0) return;
  unload(player, units);
  player.changeBag({ heroMap: Object.fromEntries(units.map((key) => [key, DELETED as never])) });
  for (const follow of whenGone) follow(player);
}

/** What the units wear or carry is free again. */
function unload(player: Player, units: readonly string[]): void {
  for (const name of ['equipMap', 'chipMap', 'pilotMap', 'driverMap', 'pibroMap']) {
    const things = (player.data.bagData[name] ?? {}) as Record<string, Record<string, unknown>>;
    const freed: Record<string, object> = {};
    for (const [key, { toHeroIdAlias, heroIdAlias }] of Object.entries(things)) {
      if (units.includes(String(toHeroIdAlias))) freed[key] = { isWear: 0, toHeroIdAlias: '' };
      else if (units.includes(String(heroIdAlias))) freed[key] = { heroIdAlias: '' };
    }
    if (Object.keys(freed).length > 0) player.changeBag({ [name]: freed });
  }
}

export interface UnitRecord {
  id: number;
  idAlias: string;
  num: 1;
  level: number;
  syncLevel: number;
  steps: number;
  star: number;
  lock: 0 | 1;
  skin: number;
  race: number;
  job: number;
  wearEquipMap: Record<string, Worn>;
  wearChipMap: Record<string, Worn>;
  driverIdAlias: string;
  pilotIdAlias: string;
  pibroIdAlias: string;
}

/** A piece at its place. */
export interface Worn {
  idAlias: string;
  id: number;
  pos: number;
}

export const UNITS = [
  // id, race, job, rarity, star, names
  [20401, 1, 1, 3, 3, '磐石', 'Bedrock'],
  [20402, 1, 2, 3, 3, '赤隼', 'Red Kestrel'],
  [20405, 1, 3, 5, 5, '天穹守望', 'Skywarden'],
  [21401, 2, 1, 5, 5, '霜狼', 'Frostwolf'],
  [21403, 2, 4, 4, 4, '白昼', 'Daybreak'],
  [21404, 2, 2, 3, 3, '回声', 'Echo'],
  [22401, 3, 3, 4, 4, '潮汐', 'Tidecaller'],
  [22402, 3, 5, 3, 3, '蜂鸟', 'Hummingbird'],
  [22406, 3, 2, 5, 5, '断罪者', 'Condemner'],
  [23401, 4, 2, 5, 5, '夜枭', 'Night Owl'],
  [23403, 4, 1, 4, 4, '锻炉', 'Forge'],
  [23406, 4, 5, 5, 5, '星弦', 'Starstring'],
  [24401, 5, 1, 5, 5, '律令', 'Edict'],
  [25401, 6, 4, 5, 5, '乱流', 'Maelstrom'],
  [21504, 2, 5, 5, 5, '曙光', 'Dawn'],
  [20403, 1, 4, 2, 2, '麻雀', 'Sparrow'],
] as const;

const rowOf = new Map<number, (typeof UNITS)[number]>(UNITS.map((row) => [row[0], row]));

/** The last two races are too rare to rise with their own kind: units of any other, 0, serve them. */
export const servedBy = (race: number): number => (race > 4 ? 0 : race);

/** A unit never rises further; the rarest ones go the longest way. */
export const topStar = (rarity: number): number => Math.min(15, 5 + rarity * 2);

/** The skills of a job that add to their unit, from 1 to 3. */
export const passiveSkill = (job: number, place: number): number => 2_000 + job * 10 + place;

const ROLES = [
  ['前排防御', 'Holds the front'],
  ['近身突击', 'Strikes close up'],
  ['战术支援', 'Supports the squad'],
  ['远程火力', 'Fires from afar'],
  ['维修与强化', 'Repairs and inspires'],
] as const;

const MODELS = [
  ['联邦制式机', 'Federation pattern'],
  ['极地重工试作机', 'Polar Works prototype'],
  ['环海船坞量产机', 'Ringsea Yards series'],
  ['深空遗产机', 'Deep Space heritage'],
  ['秩序典藏机', 'Order archetype'],
  ['混沌异变机', 'Chaos aberration'],
] as const;

const STORIES = [
  [
    '联邦边境舰队的老兵，飞行员们相信它从不让同伴独自返航。',
    'A veteran of the border fleet. Its pilots say that it never let anyone fly home alone.',
  ],
  [
    '在零下百度的船坞里成型，第一次启动时整座冰原都亮了起来。',
    'Built in docks a hundred degrees below zero; the ice fields lit up when it first woke.',
  ],
  [
    '环海船坞的骄傲，每一台都带着下水那天的潮汐编号。',
    'The pride of the Ringsea yards. Each one bears the number of the tide on which it was launched.',
  ],
  [
    '从深空残骸中复原的机体，它的核心里仍有无人能解读的航线。',
    'Restored from wreckage in deep space. Its core still holds courses that nobody can read.',
  ],
  [
    '它只服从一部早已失传的法典，每一次出击都像是在宣读判词。',
    'It obeys a code of law that was lost long ago. Each of its sorties sounds like a verdict.',
  ],
  [
    '没有哪座船坞承认造过它，它的装甲每次返航都换了一副模样。',
    'No dock admits to having built it. Its plating looks different each time it comes home.',
  ],
] as const;

export function unit(id: number, idAlias: string, state: Partial<UnitRecord> = {}): UnitRecord {
  const [, race, job, , star] = rowOf.get(id)!;
  const worn = { wearEquipMap: {}, wearChipMap: {}, driverIdAlias: '', pilotIdAlias: '', pibroIdAlias: '' };
  return {
    id,
    idAlias,
    num: 1,
    level: 1,
    syncLevel: 0,
    steps: 0,
    star,
    lock: 0,
    skin: 0,
    race,
    job,
    ...worn,
    ...state,
  };
}

/** Instance keys are never used again, not even after the unit is gone. */
let lastKey = 1000;

function newCopies(id: number, num: number, state?: Partial<UnitRecord>): Record<string, UnitRecord> {
  const keys = Array.from({ length: num }, () => `h_${++lastKey}`);
  return Object.fromEntries(keys.map((key) => [key, unit(id, key, state)]));
}

/** An item, or a unit that was used up, with its star if that isn't its first. */
export interface Returned extends ItemAmount {
  fixedStar?: number;
}

const isUnit = ({ id }: ItemAmount): boolean => rowOf.has(id);

/** Gives back what something has cost. Units that come back are no new ones to anybody's records. */
export function handBack(player: Player, cost: readonly Returned[]): readonly Returned[] {
  const [units, materials] = partition(cost, isUnit);
  for (const { id, num, fixedStar: star } of units)
    player.changeBag({ heroMap: newCopies(id, num, star ? { star } : {}) });
  player.gain(materials);
  return cost;
}

/** What units become beside their levels and stars. */
interface Development {
  cost(unit: UnitRecord): Returned[];
  /** What a star reset makes of it, if the unit can't have it any more. */
  undone?: DeepPartial<UnitRecord>;
}
export const developments: Development[] = [];

/** The materials that have gone into a unit in these ways. */
export const materialsIn = (unit: UnitRecord): Returned[] =>
  developments.flatMap(({ cost }) => cost(unit)).filter((item) => !isUnit(item));

/** Whom beginners have under their command: enough for the first fights. */
const RECRUITS = [
  [20401, { level: 5 }],
  [20402, { level: 3 }],
  [22402, { level: 1 }],
] as const;

/** The squad of a player in mid-game: a strong core, the rest on the way. */
const SQUAD = [
  [23401, { level: 120, steps: 6, star: 9, lock: 1, wearEquipMap: FIRST_EQUIPMENT, wearChipMap: FIRST_CHIPS }],
  [20405, { level: 120, steps: 6, star: 8, lock: 1 }],
  [21401, { level: 118, steps: 5, star: 8 }],
  [23406, { level: 100, steps: 5, star: 7 }],
  [22406, { level: 100, steps: 5, star: 6 }],
  [22401, { level: 80, steps: 4, star: 6 }],
  [21403, { level: 60, steps: 3, star: 5 }],
  [23403, { level: 40, steps: 2, star: 4 }],
  [20401, { level: 20, steps: 1 }],
  [20401, {}],
  [22402, {}],
  [21404, {}],
  // Spare copies, for the stars of the others.
  [22401, {}],
  [22401, {}],
  [21403, {}],
  [21403, {}],
] as const;

type Squad = readonly (readonly [id: number, state: Partial<UnitRecord>])[];

const firstStar = (id: number): number => rowOf.get(id)![4];

/** How many copies of each unit a player has had at first: every star since has taken one. */
export function copiesAtFirst(player: Player): Record<string, number> {
  const copies: Record<string, number> = {};
  const squad: Squad = isBeginner(player) ? RECRUITS : SQUAD;
  for (const [id, { star = firstStar(id) }] of squad) {
    copies[id] = (copies[id] ?? 0) + 1 + star - firstStar(id);
  }
  return copies;
}

/** The highest star that each unit of a squad has. */
function starsOf(squad: Squad): Record<string, number> {
  const stars: Record<string, number> = {};
  for (const [id, { star = firstStar(id) }] of squad) stars[id] = Math.max(stars[id] ?? 0, star);
  return stars;
}

const hangarOf = (squad: Squad) => ({
  heroBagNum: 20,
  heroMap: Object.fromEntries(squad.map(([id, state], i) => [`h_${i + 1}`, unit(id, `h_${i + 1}`, state)])),
});

/** The highest star that any copy of a unit ever had. */
export function noteStar(player: Player, id: number, star: number): void {
  const known = player.data.userData.heroStarMap[id] ?? 0;
  if (star <= known) return;
  player.changeUser({ heroStarMap: { [id]: star } });
  if (!known) return;
  tell(player, Deed.newStar);
  for (const follow of whenRaised) follow(player, star);
}

const owned = ({ data }: Player): UnitRecord[] => Object.values(data.bagData.heroMap);
export const unitsOwned = (player: Player): number => owned(player).length;
const LEGENDARY = 5;
const isLegend = (id: number): boolean => rowOf.get(id)?.[3] === LEGENDARY;
export const legendsOwned = (player: Player): number => owned(player).filter(({ id }) => isLegend(id)).length;

/** For what goes by the star itself. */
export const whenRaised: ((player: Player, star: number) => void)[] = [];

/** What the records of other features do when units come … */
export const whenGained: ((player: Player, id: number, num: number) => void)[] = [];
/** … and when some have gone. */
export const whenGone: ((player: Player) => void)[] = [];

export default feature({
  begin: (player) => ({
    bagData: { ...hangarOf(RECRUITS), heroCountMap: copiesAtFirst(player) },
    userData: {
      heroStarMap: starsOf(RECRUITS),
      commonCountData: { atkAndDefMap: { '1-1': [{ heroIdAliasList: RECRUITS.map((_, i) => `h_${i + 1}`) }] } },
    },
  }),
  sample: () => ({ bagData: hangarOf(SQUAD), userData: { heroStarMap: starsOf(SQUAD) } }),

  store(player: Player, { id, num }) {
    if (!rowOf.has(id)) return undefined;
    noteStar(player, id, firstStar(id));
    for (const follow of whenGained) follow(player, id, num);
    if (isLegend(id)) tell(player, Deed.gainLegend, num);
    return {
      heroMap: newCopies(id, num),
      heroCountMap: { [id]: (player.data.bagData.heroCountMap[id] ?? 0) + num },
    };
  },

  codes: { [LAST_ONE]: ['至少需要保留一台机体', 'You have to keep one unit at least'] },

  tables: {
    heroIndex: UNITS.map(([id, race, job]) => ({
      id,
      icon: `logo${race}`,
      reward: [{ id: DIAMOND, num: 50 }],
      desctext_off: 1,
      appreciate_off: 1,
      desctext: [
        `hero_${id}`,
        `hero_${id}_nick`,
        `hero_role_${job}`,
        `hero_model_${race}`,
        `3_embattleHeroSelect${9 + job}`,
        `3_embattleHeroSelect${[4, 5, 6, 8, 9, 7][race - 1]}`,
        `hero_story_${race}`,
      ].join(),
    })),
    hero: UNITS.map(([id, race, job, rarity, star]) => ({
      id,
      name: `hero_${id}`,
      race,
      job,
      rarity,
      star,
      max_star: topStar(rarity),
      isShow: 1,
      nickname: `hero_${id}_nick`,
      location: `hero_role_${job}`,
      modelDes: `hero_model_${race}`,
      harmType: job < 3 ? 1 : 2,
      normalSkill: job * 100,
      activeSkill: job * 100 + 1,
      passiveSkill1: passiveSkill(job, 1),
      passiveSkill2: passiveSkill(job, 2),
      passiveSkill3: passiveSkill(job, 3),
      lihui: '',
      head: String(id),
      spineBones: String(id),
      Index_exp: rarity * 10,
      model_scale: 1,
    })),
    // Units are items too: rewards and prices name them by the same id.
    item: UNITS.map(([id, race, , rarity]) => ({
      id,
      name: `hero_${id}`,
      text: `hero_story_${race}`,
      img: String(id),
      itemType: 3,
      color: rarity,
      obtain: [42],
    })),
    bagMax: table(['id', 'num'], [['hero_bag_max', 500]]),
    /** `bagNum` places are free, each purchase adds `addNum` more. */
    heroConfig: table(['bagNum', 'addNum', 'Zs', 'maxNum'], [[100, 5, 100, 600]]),
  },

  texts: {
    ...Object.fromEntries(UNITS.map(([id, , , , , cn, en]) => [`hero_${id}`, [cn, en]])),
    ...Object.fromEntries(
      UNITS.map(([id, race]) => [`hero_${id}_nick`, ['', ''].fill(`${'FPRDOC'[race - 1]}X-${id % 1000}`)]),
    ),
    ...Object.fromEntries(ROLES.map((text, i) => [`hero_role_${i + 1}`, text])),
    ...Object.fromEntries(MODELS.map((text, i) => [`hero_model_${i + 1}`, text])),
    ...Object.fromEntries(STORIES.map((text, i) => [`hero_story_${i + 1}`, text])),
    hero_list1: ['扩充', 'Add places'],
    hero_list2: ['前往重构', 'To the altar'],
    hero_list3: [
      '机库空位不足，请扩充机库或分解多余的机体。',
      'The hangar is too full. Add places or dismantle units.',
    ],
    hero_list4: [
      '机库空位不足且无法继续扩充，请分解多余的机体。',
      'The hangar is too full and cannot grow. Dismantle units.',
    ],
  },
});
