import { orderBy } from 'es-toolkit';
import { ofPlayer } from '@/net/loginData';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';
import { levelOf } from '../data/heroGrowth';
import { isExpendable } from './materials';
import { notePicks, type Picked, type StarUpPick, stillPicked } from './starUpPicks';
import { GetHeroMassProduce } from './substitutes';

declare module '../bonuses/refit' {
  /** Also says what it takes to open a type of reform to a unit. */
  interface ReformInlayRow {
    id: number;
    type: number;
    unlock: readonly [kind: number, value: number];
    expend1: Expend | '';
    expend2: Expend | '';
  }
}

/** So many copies of one unit, or units of a race, 0 for any; all of that star. */
export type Expend = readonly [idOrRace: number, star: number, num: number];
/** Copies of one unit, or units of a race. */
export type ExpendType = 1 | 2;

const STAR_UNLOCKS = 1;

/** What was picked on the reform screen, by type, and the selected row of its list of skills. */
const chosen = ofPlayer({ picks: {} as Record<string, Picked>, row: 0 });

export function getVarkonReformRecord(type: number): readonly StarUpPick[] {
  return stillPicked(chosen.picks[type]);
}

export function setVarkonReformRecord(type: number, picks: readonly StarUpPick[]): void {
  chosen.picks[type] = notePicks(picks);
}

export function setVarkonCleanReformRecord(): void {
  chosen.picks = {};
}

export function getVarkonReformSelect(): number {
  return chosen.row;
}

export function setVarkonReformSelect(index: number): void {
  chosen.row = index;
}

const isFit = (unit: HeroRecord, kind: ExpendType, [wanted, star]: Expend): boolean =>
  unit.star === star && (kind === 1 ? unit.id === wanted : !wanted || unit.race === wanted);

const substitutes = (kind: ExpendType, [camp, star]: Expend): { id: number }[] =>
  kind === 2 && typeof camp === 'number' ? GetHeroMassProduce({ camp, star }) : [];

/** What opening a type of reform takes. */
export interface ReformOpening {
  /** The star, or else the level. */
  by: 'star' | 'level';
  value: number;
  isReached: boolean;
  kind: ExpendType;
  expend: Expend;
}

/** Nothing for units that the type is not for. */
export function reformOpening(unit: HeroRecord, reformType: number): ReformOpening | null {
  const query = { key: 'id', value: unit.id, key2: 'type', value2: reformType, isAllowRowNull: true } as const;
  const row = Invoke.Config.getRow('reform_inlay', query);
  if (!row) return null;
  const [unlock, value] = row.getValFromColName('unlock');
  const by = unlock === STAR_UNLOCKS ? 'star' : 'level';
  const same = row.getValFromColName('expend1');
  const expend = same && same.length > 0 ? same : row.getValFromColName('expend2');
  if (!expend) return null;
  const isReached = (by === 'star' ? unit.star : levelOf(unit)) >= value;
  return { by, value, isReached, kind: expend === same ? 1 : 2, expend };
}

/** Whether the unit can open the type now, and the player has not begun to pick what that takes. */
export function reformByHeroSkillAddMaterials(wanted: { heroInfo: HeroRecord; reformType: number }): boolean {
  const { heroInfo: unit, reformType } = wanted;
  if (getVarkonReformRecord(reformType).length > 0 || unit.reformMap?.[reformType]) return false;
  const opening = reformOpening(unit, reformType);
  if (!opening?.isReached) return false;
  const { kind, expend } = opening;
  const isOffered = (one: HeroRecord): boolean =>
    one.idAlias !== unit.idAlias && isFit(one, kind, expend) && isExpendable(one);
  const found = Invoke.heroData.getDatas(true).filter(isOffered).length;
  return found + substitutes(kind, expend).length >= expend[2];
}

/** What the player can choose from, also units that would have to be released. */
export function GetHeroReformNeedHeros(
  kind: ExpendType,
  expend: Expend,
  exclude: string,
): (HeroRecord | { id: number })[] {
  const units = Invoke.heroData.getDatas(true).filter((one) => one.idAlias !== exclude && isFit(one, kind, expend));
  const sorted = orderBy(units, [({ id }) => Invoke.Card.GetStarById(id), levelOf, 'id'], ['asc', 'asc', 'asc']);
  return [...sorted, ...substitutes(kind, expend)];
}
