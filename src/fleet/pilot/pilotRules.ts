import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { KINDS, type RelicRow, type RelicStarRow } from '../relic/relicAttributes';
import '../artifacts/revStudyData';
import '../relic/relicTables';
import './pilotData';

/*
 * What pilots and artifacts have in common: how they are had and raised. The store's record is asked for by its key.
 */

declare module '../relic/relicAttributes' {
  interface RelicStarRow {
    /** What belongs to the thing that the special bonus counts, how much of it makes a step, and how many count. */
    param1: number;
    param2: number;
    max_num: number;
  }

  interface RelicLevelRow {
    /** What the next level takes. */
    cost: readonly ItemAmount[];
  }
}

export { KINDS };
export type Kind = keyof typeof KINDS;

export const rowOf = (kind: Kind, id: number): RelicRow | null => Invoke.Config.getRowInfo(KINDS[kind].main, 'id', id);

export const starRowOf = (kind: Kind, id: number, star: number): RelicStarRow | null =>
  Invoke.Config.getRow(KINDS[kind].stars, {
    key: 'id',
    value: id,
    key2: 'star',
    value2: star,
    isAllowRowNull: true,
  })?.getInfo() ?? null;

/** The highest level with so many stars. */
export const levelCap = (kind: Kind, star: number): number =>
  Invoke.Config.getRowAttr(KINDS[kind].caps, 'star', star, 'lev', true) ?? 0;

/** What it takes to leave a level. */
export const levelCost = (kind: Kind, id: number, level: number): readonly ItemAmount[] =>
  Invoke.Config.getRowAttrByPrimaryKey2(
    KINDS[kind].levels,
    'type',
    rowOf(kind, id)?.lev_type,
    'lev',
    level,
    'cost',
    true,
  ) || [];

export const recordOf = (kind: Kind, idAlias: string) => Invoke[KINDS[kind].store].getDataByIdAlias(idAlias, true);

/** Whether the player can pay for one that he hasn't got. */
export const canUnlock = (kind: Kind, id: number): boolean => Invoke.Bag.isHaveNeed(rowOf(kind, id)?.unlock_cost || []);

export function canRaiseStar(kind: Kind, idAlias: string): boolean {
  const record = recordOf(kind, idAlias);
  if (!record) return false;
  const { id, star = 1 } = record;
  return star < (rowOf(kind, id)?.max_star ?? 0) && Invoke.Bag.isHaveNeed(starRowOf(kind, id, star)?.star_cost || []);
}

export function canRaiseLevel(kind: Kind, idAlias: string): boolean {
  const record = recordOf(kind, idAlias);
  if (!record) return false;
  const { id, star = 1, level = 0 } = record;
  return level < levelCap(kind, star) && Invoke.Bag.isHaveNeed(levelCost(kind, id, level));
}
