import { sortBy, uniqBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import '@/units/data/CardManager';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import type { ItemAmount } from '@/bag/ItemAmount';

/*
 * What missions ask for, and which units meet it.
 */

declare module '@/core/tables' {
  interface Tables {
    dispatch_event: MissionRow;
    dispatch_event_condition: Condition & { condition: number };
    /** The qualities of missions. */
    dispatch_event_lev: { event_quality: number; qualityname: string };
  }
}

export interface MissionRow {
  id: number;
  quality: number;
  name: string;
  reward: readonly ItemAmount[];
  /** The first one is that for the stars. */
  condition_base: readonly number[];
  condition_secondary: readonly number[];
  /** In points of intelligence. */
  cost: number;
  need_hero_num: number;
}

export enum ConditionType {
  star = 1,
  race,
}

/** `pram` is the least star, or the target that is shown and the race. */
export interface Condition {
  type: ConditionType;
  pram: readonly number[];
}

export const missionOf = (eventId: number): MissionRow => Invoke.Config.getRowInfo('dispatch_event', 'id', eventId)!;

/** The server may offer missions that are newer than this page's tables: they wait until the game is loaded again. */
export const isKnown = (eventId: number): boolean =>
  Invoke.Config.getRowInfo('dispatch_event', 'id', eventId, true) !== null;

const conditionOf = (condition: number): Condition =>
  Invoke.Config.getRowInfo('dispatch_event_condition', 'condition', condition)!;

export function conditionsOf(eventId: number): Condition[] {
  const { condition_base, condition_secondary } = missionOf(eventId);
  return [...condition_base, ...condition_secondary].map(conditionOf);
}

export const highestStar = (units: readonly HeroRecord[]): number => Math.max(0, ...units.map(({ star }) => star));

/** Which conditions of a mission the units meet together. */
export function metConditions(units: readonly HeroRecord[], eventId: number): boolean[] {
  const star = highestStar(units);
  const races = new Set(units.map(({ id }) => Invoke.Card.GetRaceById(id)));
  return conditionsOf(eventId).map(({ type, pram }) =>
    type === ConditionType.star ? star >= pram[0] : races.has(pram[1]),
  );
}

export const meetsAll = (units: readonly HeroRecord[], eventId: number): boolean =>
  metConditions(units, eventId).every(Boolean);

export const unitsOf = (aliasList: readonly string[]): HeroRecord[] =>
  aliasList.map((idAlias) => Invoke.heroData.getDataByIdAlias(idAlias, true)).filter((unit) => unit !== null);

/**
 * Picks units for a mission, weak ones first, so that the strong ones stay free. They may still not meet all of it:
 * whoever sends them has to look.
 */
export function pickUnits(eventId: number, isBusy: (idAlias: string) => boolean): string[] {
  const { condition_base, condition_secondary, need_hero_num } = missionOf(eventId);
  const least = condition_base[0] === undefined ? 0 : conditionOf(condition_base[0]).pram[0];
  const free = sortBy(Invoke.heroData.getDatas(true), ['star']).filter(({ idAlias }) => !isBusy(idAlias));
  const raceOf = ({ id }: HeroRecord): number => Invoke.Card.GetRaceById(id);
  const picked: HeroRecord[] = [];
  const ofRace: HeroRecord[] = [];

  for (const [nth, condition] of condition_secondary.entries()) {
    const race = conditionOf(condition).pram[1];
    for (const unit of free) {
      if (picked.includes(unit) || raceOf(unit) !== race) continue;
      if (ofRace.length <= nth) ofRace.push(unit);
      // Only one unit has to have the stars: those that follow are weaker.
      if (unit.star < least || unit.star >= (picked[0]?.star ?? Number.POSITIVE_INFINITY)) continue;
      picked.push(unit);
      break;
    }
  }
  if (ofRace.length < condition_secondary.length) return [];

  if (need_hero_num > condition_secondary.length && picked.length < condition_base.length) {
    const unit = free.find((each) => !picked.includes(each) && each.star >= least);
    if (unit) picked.push(unit);
  }
  if (picked.length < condition_base.length) return picked.map(({ idAlias }) => idAlias);
  // The race of the unit that was picked last is there already.
  const lastRace = picked.length > 0 ? raceOf(picked.at(-1)!) : 0;
  const team = uniqBy([...picked, ...ofRace], (unit) => (raceOf(unit) === lastRace ? lastRace : unit.idAlias));
  return fitIn(team, eventId, need_hero_num).map(({ idAlias }) => idAlias);
}

/** Sends those home again who add nothing, until the team fits in; empty if it never does. */
function fitIn(team: readonly HeroRecord[], eventId: number, room: number): readonly HeroRecord[] {
  if (team.length <= room) return team;
  const smaller = team
    .map((spare) => team.filter((unit) => unit !== spare))
    .findLast((rest) => meetsAll(rest, eventId));
  return smaller ? fitIn(smaller, eventId, room) : [];
}
