import { groupBy, mapValues } from 'es-toolkit';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { mergeAttrAdded, sumAttr, toTableAttr, toUnitAttr } from '@/units/data/attributes';
import type { BonusPart } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { UnitRecord } from '../features/units/units';
import type { Player } from '../player';

/*
 * What units are worth in fights. Each feature says what it adds, in the keys and units of its tables, and to which part,
 * as developers compare them with the client's:
 *
 *     addsInFights('heroAttr', (unit, player) => ({ atk: 40, hp_max_per: 500 }));
 *
 * What counts only in battles, or in some, goes by the battle, which is left out for what the player sees outside of them.
 */

type Source = (unit: UnitRecord, player: Player, battle?: Battle) => Readonly<AttrMap>;

/** With the line-up. */
export interface Battle extends Partial<SavedQueue> {
  scene: number;
}

const sources: (readonly [part: BonusPart, source: Source])[] = [];

export function addsInFights(part: BonusPart, source: Source): void {
  sources.push([part, source]);
}

/** The attributes of a unit, as its player sees them or as they are in a battle. */
export const attributesOf = (player: Player, unit: UnitRecord, battle?: Battle): AttrMap =>
  mergeAttrAdded(...sources.map(([, source]) => toUnitAttr(source(unit, player, battle))));

/** What they are made of. */
export const partsOf = (player: Player, unit: UnitRecord): Partial<Record<BonusPart, AttrMap>> =>
  mapValues(
    groupBy(sources, ([part]) => part),
    (own) => sumAttr(own.map(([, source]) => toUnitAttr(source(unit, player)))),
  );

/** What one of each attribute counts in combat figures. */
export const SCORES = {
  hp_max: 0.2,
  atk: 2,
  def: 2.5,
  speed: 8,
  sacred_atk: 4,
  sacred_def: 4,
  crit: 0.4,
  crit_r: 0.4,
  crit_damage: 0.25,
  crit_damage_r: 0.25,
  hit_magic: 0.3,
  hit_magic_r: 0.3,
  cure: 0.3,
  be_cure: 0.3,
  damage: 0.8,
  damage_r: 0.8,
  skill_damage: 0.5,
  skill_damage_r: 0.5,
} as const;

/** The same by the names that units use, without the hull. */
export type Stats = Record<Exclude<ToCamel<keyof typeof SCORES>, 'hpMax'>, number>;
type ToCamel<Key extends string> = Key extends `${infer First}_${infer Rest}`
  ? `${First}${Capitalize<ToCamel<Rest>>}`
  : Key;

const STATS = Object.keys(toUnitAttr(SCORES)).filter((key) => key !== 'hpMax') as (keyof Stats)[];
export const statsOf = (attributes: Readonly<AttrMap>): Stats =>
  Object.fromEntries(STATS.map((key) => [key, attributes[key] ?? 0])) as Stats;

/** Every unit hits half again as hard when it hits critically, which says nothing of its strength. */
const CRIT_DAMAGE_OF_ALL = 1.5;

/** The combat figure of a unit with these attributes. */
export function combatOf(attributes: Readonly<AttrMap>): number {
  const written = toTableAttr({ ...attributes, critDamage: (attributes.critDamage ?? 0) - CRIT_DAMAGE_OF_ALL });
  return Math.floor(Object.entries(SCORES).reduce((sum, [key, score]) => sum + score * (written[key] ?? 0), 0));
}
