import { sumBy } from 'es-toolkit';
import { formationPosHelper } from '@/formation/formationPosHelper';
import { mergeAttrAdded, toUnitAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { Row } from '../feature';
import { grownTo } from '../features/units/unitGrowth';
import { passiveSkill, UNITS } from '../features/units/units';
import { combatOf } from './attributes';

const KINDS = [
  // race, job, names; the last one leads the others
  [1, 1, '铁壁掠夺者', 'Iron Raider'],
  [2, 2, '裂刃猎手', 'Rift Hunter'],
  [3, 4, '赤潮炮手', 'Red Tide Gunner'],
  [4, 3, '深空工蜂', 'Void Worker'],
  [1, 5, '残响术士', 'Echo Adept'],
  [2, 4, '灰烬狙击手', 'Ash Sniper'],
  [4, 1, '黑曜巨像', 'Obsidian Colossus'],
] as const;
const BOSS = KINDS.length;

/** The enemies stand in the table at each of these levels: all before 10, then every fifth. */
const LEVELS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const TOP_LEVEL = 200;
for (let level = 10; level <= TOP_LEVEL; level += 5) LEVELS.push(level);
/** Whom a level that isn't there meets. */
const levelFrom = (level: number): number => LEVELS.find((one) => one >= level) ?? TOP_LEVEL;
/** With the part of the next star that they have grown to already. */
const starAt = (level: number): number => Math.min(10, 1 + level / 20);

/** The tens come first, then those before 10, and those between the tens. */
const tierOf = (level: number): number => {
  if (level < 10) return 30 + level;
  return level % 10 ? 40 + Math.floor(level / 10) : level / 10;
};
const bidOf = (level: number, kind: number): number => 30_000 + tierOf(level) * 10 + kind;

/**
 * How strong the enemies are on a step of a mode's way. They grow faster at first, as players do. Whoever comes to a mode
 * can win the first step, and finds his match on the way.
 */
export const climb = (step: number, steps: number, [first, last]: readonly [number, number]): number =>
  Math.round(first + (last - first) * ((step - 1) / (steps - 1)) ** 0.75);

const rising = (floors: number, first: number) =>
  Array.from({ length: floors }, (_, i) => climb(i + 1, floors, [first, 200]));

/** Leaders of their own, by the text of their names, and their levels on each floor. Some look like units. */
const CHIEFS = {
  hunt_leader1: [78],
  hunt_leader2: [94],
  hunt_leader3: [110],
  hunt_leader4: [126],
  anni_boss1: rising(12, 30),
  anni_boss2: rising(12, 30),
  anni_boss3: rising(12, 30),
  anni_boss4: rising(12, 30),
  fortress_boss1: rising(10, 35),
  fortress_boss2: rising(10, 35),
  fortress_boss3: rising(10, 35),
  // Guilds begin with this one: their members may be new.
  hero_20401: [20],
  hero_22401: [90],
  hero_21403: [105],
  hero_23403: [120],
  hero_20405: [135],
  hero_21401: [150],
  hero_23401: [170],
  hero_22406: [190],
  thunder_boss1: rising(12, 30),
  thunder_boss2: rising(12, 30),
  thunder_boss3: rising(12, 30),
  thunder_boss4: rising(12, 30),
};
export type Chief = keyof typeof CHIEFS;
/** The units whose looks and skills others have than those who bear their names. */
export const BORROWED = { thunder_boss1: 23401, thunder_boss2: 21401, thunder_boss3: 20405, thunder_boss4: 23406 };
const CHIEF_NAMES = Object.keys(CHIEFS) as Chief[];
/** One of them, and the group that follows him. */
export const chief = (name: Chief, floor = 1): number => 31_000 + 100 * CHIEF_NAMES.indexOf(name) + floor;

/** What units of their kind call into battle. */
export const DRONE = 39_999;

/** What kinds of monsters stand on the places of a formation. */
interface LineUp {
  formation: number;
  kinds: readonly number[];
}

const LINE_UPS: readonly [LineUp, LineUp, LineUp] = [
  { formation: 3, kinds: [1, 2, 1, 3, 4] },
  { formation: 1, kinds: [1, 3, 6, 3, 5] },
  { formation: 5, kinds: [BOSS, 2, 6, 5, 4] },
];

/** The enemies of a battle: rows of table `npc`, by how strong they are. The third of each level has a leader. */
export const npcGroup = (level: number, lineUp = 0): number => tierOf(levelFrom(level)) * 10 + lineUp;

/** Monsters are common machines, and wear nothing. */
const COMMON = 3;
const STEP = 20;
export const plain = ({ level, star }: { level: number; star: number }, job: number): AttrMap => {
  const backing = backingAt(level);
  const grown = toUnitAttr(grownTo(job, COMMON, star, level, Math.floor((level - 1) / STEP)));
  const backed = { hpMaxPer: backing, atkPer: backing, defPer: backing };
  return mergeAttrAdded(grown, backed, { speedPer: HASTE * backing, hitMagicR: RESISTANCE * backing });
};

/** What monsters are at their level: they rise evenly, and nobody meets a wall where a star comes. */
export const monsterAt = ({ lv, job }: Pick<Monster, 'lv' | 'job'>): AttrMap =>
  plain({ level: lv, star: starAt(lv) }, job);

/** Behind a player's units there is more and more that strengthens them all; those whom they meet keep up with it. */
const backingAt = (level: number): number => Math.min(3.5, Math.max(0, (level - 20) / 27));
/** How much of that goes for speed, and for resistance to effects. */
const [HASTE, RESISTANCE] = [0.08, 0.1];

/** What follows from a monster's race and job. */
export const traits = (race: number, job: number): Row => ({
  race,
  job,
  normalSkill: job * 100,
  activeSkill: job * 100 + 1,
  skill_show: [job * 100, job * 100 + 1],
  passiveSkill1: passiveSkill(job, 1),
  passiveSkill2: passiveSkill(job, 2),
});

const common: Row[] = LEVELS.flatMap((level) =>
  KINDS.map(
    ([race, job], i): Row => ({
      bid: bidOf(level, i + 1),
      name: `monster_${i + 1}`,
      head: String(30_000 + i),
      spine: String(30_000 + i),
      model_scale: i + 1 === BOSS ? 1.4 : 1,
      lv: level,
      star: Math.floor(starAt(level)),
      isboss: i + 1 === BOSS ? 1 : 0,
      hp_pow: i + 1 === BOSS ? 3 : 0,
      ...traits(race, job),
    }),
  ),
);

const chiefLevels = CHIEF_NAMES.flatMap((name) =>
  CHIEFS[name].map((level, i) => ({ name, level, bid: chief(name, i + 1) })),
);

const chiefs = chiefLevels.map(({ name, level, bid }): Row => {
  const usual = common.find((monster) => monster.bid === bidOf(levelFrom(level), BOSS))!;
  const borrowed = (BORROWED as Partial<Record<Chief, number>>)[name];
  const [unit, race, job] = UNITS.find(([id]) => id === borrowed || name === `hero_${id}`) ?? [];
  const look = String(unit ?? name);
  return { ...usual, bid, name, head: look, spine: look, ...(unit && traits(race, job)) };
});

export const monsters: Row[] = [...common, ...chiefs].concat({
  bid: DRONE,
  name: 'monster_drone',
  head: '39999',
  spine: '39999',
  model_scale: 0.7,
  lv: 1,
  star: 1,
  race: 1,
  job: 2,
  isboss: 0,
  hp_pow: 0,
});

/** Whoever is new meets few at once. */
const crowdOf = (level: number): number => Math.min(5, 2 + Math.floor(level / 2));

const groupRow = (group: number, level: number, { formation, kinds }: LineUp, leader?: number): Row => {
  const places = formationPosHelper.getFormationPosList(formation);
  const present = kinds.slice(0, crowdOf(level));
  const bid = (kind: number): number => (kind === BOSS && leader) || bidOf(level, kind);
  const line = Object.fromEntries(present.map((kind, i) => [`pos${places[i]}`, bid(kind)]));
  // Some screens read the same monsters as a list.
  const list = Object.fromEntries(Object.values(line).map((id, nth) => [`monster${nth + 1}`, id]));
  return { group, formation, ...line, ...list };
};

export const npcs: Row[] = [
  ...LEVELS.flatMap((level) => LINE_UPS.map((lineUp, i) => groupRow(npcGroup(level, i), level, lineUp))),
  ...chiefLevels.map(({ level, bid }) => groupRow(bid, levelFrom(level), LINE_UPS[2], bid)),
];

interface Monster {
  pos: number;
  bid: number;
  lv: number;
  star: number;
  race: number;
  job: number;
}

/** Who stands where in a row of table `npc`. */
export function membersOf(group: number): Monster[] {
  const row = npcs.find((npc) => npc.group === group);
  if (!row) throw new Error(`there is no npc group ${group}`);
  return [1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap((pos) => {
    const monster = monsters.find(({ bid }) => bid === row[`pos${pos}`]);
    return monster ? { ...(monster as unknown as Monster), pos } : [];
  });
}

/** What a team should be worth that meets the group: a little more than the group itself. */
const MARGIN = 1.1;
export const groupCombat = (group: number): number =>
  Math.round(MARGIN * sumBy(membersOf(group), (monster) => combatOf(monsterAt(monster))));

/** What has to be done to a group until nobody stands. */
export const groupHull = (group: number): number =>
  Math.round(sumBy(membersOf(group), (monster) => monsterAt(monster).hpMax ?? 0));

export const monsterTexts: Record<string, readonly [string, string]> = {
  ...Object.fromEntries(KINDS.map(([, , cn, en], i) => [`monster_${i + 1}`, [cn, en]])),
  monster_drone: ['护航无人机', 'Escort drone'],
};
