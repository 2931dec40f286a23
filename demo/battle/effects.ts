import { snakeCase } from 'es-toolkit';
import { evaluate } from '@/core/formula';
import type { UnitRecord } from '../features/units/units';
import type { Player } from '../player';
import type { Battle, Stats } from './attributes';

/*
 * What skills and rules do in fights. One row serves the fight and gives the text its numbers, so that they can't differ:
 *
 *     const RAID: Effect = { what: 'atk', by: 'x*4+6', rounds: [1, 1] }; // "Attack rises by {0}% in the first round."
 *     const FIRST_AID: Effect = { when: 'kill', what: 'repair', by: 5 }; // "Repairs {0}% of its hull after a kill."
 *
 *     actsInFights((unit, player) => atLevel([RAID], levelOf(unit, player)));
 *     skill_desc: [{ id, base_desc: 'raid', value_desc: shown([RAID]) }]; // or `filled(text, [RAID], level)`
 *
 * What can't be said in such a row isn't promised by a text.
 */

export interface Effect {
  what: keyof Stats | Rate | Act | Mark;
  /** In percent, also as a formula of the level `x`. Energy is in points. */
  by: number | string;
  /** It takes that away instead. */
  lowers?: boolean;
  /** By default the unit itself. */
  whom?: Whom;
  /** Without a moment it is so from the beginning. */
  when?: Moment;
  /** It counts in these rounds only. */
  rounds?: readonly [first: number, last: number];
  /** How many rounds it stays when a moment or a skill brings it; to the end if not said. */
  lasts?: number;
  /** It counts against these only. */
  against?: { race?: number; job?: number; isWeak?: boolean };
  /** What harm, repairs and shields are a share of, instead of the actor's attack and the receiver's hull. */
  of?: 'attack' | 'hull' | 'points';
}

/** An effect with the words for it, which show its number as {0}. */
export interface Ability {
  text: readonly [cn: string, en: string];
  does: Effect;
}

export interface NamedAbility extends Ability {
  names: readonly [cn: string, en: string];
}

/** Attack, armour, speed and hull change by a share of themselves, rates by that much. */
type Rate =
  | 'hull'
  /** How much armour its attacks ignore. */
  | 'pierce'
  /** How likely it attacks once more. */
  | 'again';

/** Done at once. */
export type Act = 'harm' | 'repair' | 'shield' | 'energy';

/** What stays on a unit for some rounds: it burns, can't be repaired, a mate takes a share, its side has one shield. */
export type Mark = 'burning' | 'jammed' | 'guarded' | 'dome';

export type Whom = 'self' | 'team' | 'weakest' | 'target' | 'first' | 'front' | 'enemies' | 'weakestEnemy';

/** `hit` is when it has attacked, `weak` when half of its hull is gone for the first time, `ship` when its own ship has used a skill. */
export type Moment = 'round' | 'hit' | 'critical' | 'kill' | 'skill' | 'ship' | 'weak';

type Source = (unit: UnitRecord, player: Player, battle: Battle) => readonly Effect[];

const sources: Source[] = [];

/** What a unit can do in fights by what it wears, carries or has learnt, and by what its line-up takes along. */
export const actsInFights = (source: Source): void => void sources.push(source);

export const effectsOf = (player: Player, unit: UnitRecord, battle: Battle): Effect[] =>
  sources.flatMap((source) => source(unit, player, battle));

/** Effects as they are at a level. */
export const atLevel = (effects: readonly Effect[], level: number): Effect[] =>
  effects.map((effect) => (typeof effect.by === 'string' ? { ...effect, by: evaluate(effect.by, level) } : effect));

/** Effects that count so many times. */
export const times = (effects: readonly Effect[], count: number): Effect[] =>
  effects.map((effect) => ({ ...effect, by: Number(effect.by) * count }));

/** The numbers of their text, for the tables that the client reckons a level with. */
export const shown = (effects: readonly Effect[]): { value: number | string }[] =>
  effects.map(({ by: value }) => ({ value }));

/** In tables, what changes by a share of itself ends in `_per`. */
const SHARES: Record<string, string> = { atk: 'atk_per', def: 'def_per', speed: 'speed_per', hull: 'hp_max_per' };

/**
 * What they add, for the tables from which the client names it. A mode shows what its rule brings into the fights:
 *
 *     const SUPPORT: Effect = { what: 'atk', by: 5 };
 *     ruledBy(17, (player) => (isSupported(player) ? { own: [SUPPORT] } : {}));
 *     guildConfig: [{ id: 'atk_buff_effect', value: [added([SUPPORT])] }];
 */
export const added = (effects: readonly Effect[]): Record<string, number> =>
  Object.fromEntries(effects.map(({ what, by }) => [SHARES[what] ?? snakeCase(what), 100 * Number(by)]));

/** The names and words of skills, as their rows of table `skill_desc` call them. */
export const skillTexts = (skills: readonly (Omit<NamedAbility, 'does'> & { id: number })[]) =>
  Object.fromEntries(
    skills.flatMap(({ id, names, text }) => [
      [`skill_${id}`, names],
      [`skill_${id}_text`, text],
    ]),
  );

/** A text in both languages, with the numbers of a level. */
export const filled = (text: readonly [string, string], effects: readonly Effect[], level = 1): [string, string] => {
  const numbers = atLevel(effects, level).map(({ by }) => String(by));
  const fill = (words: string): string => words.replace(/\{(\d)\}/g, (_, i) => numbers[i] ?? '');
  return [fill(text[0]), fill(text[1])];
};
