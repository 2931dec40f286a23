import { sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import '@/bag/BagManager';
import type { StarUpNeed } from '../data/heroGrowth';

declare module '@/core/tables' {
  interface Tables {
    /**
     * The settings of the assembly centre, among them the pieces that stand in for a unit: by group of races, the stars
     * and beside them the pieces.
     */
    massProduceConfig: { id: string; name: readonly (number | { id: number; num?: number })[] };
  }
}

type RaceNeed = Pick<StarUpNeed['need2'][number], 'camp' | 'star'>;

/** The groups of races that one piece serves. */
const GROUPS = ['1', '2', '3', '4', '5', '123', '45', '12345'];

/** A setting of the assembly centre; empty if there is none. */
export const centreSetting = (id: string): RowOf<'massProduceConfig'>['name'] =>
  Invoke.Config.getRow('massProduceConfig', { key: 'id', value: id, isAllowRowNull: true })?.getValFromColName(
    'name',
    true,
  ) ?? [];

/** The items of which one piece stands in for one such unit. */
export function getEnableIdsByMassProduce(need?: RaceNeed | null): number[] {
  if (!need) return [];
  const ids = GROUPS.filter((races) => !need.camp || races.includes(String(need.camp))).map((races) => {
    const place = centreSetting(`camp_common_${races}_star`).findIndex((star) => Number(star) === Number(need.star));
    const item = centreSetting(`camp_common_${races}_item`)[place];
    return typeof item === 'object' ? item.id : 0;
  });
  return [...new Set(ids.filter(Boolean))];
}

/** How many owned pieces stand in for such units. */
export const countHeroMassProduce = (need?: RaceNeed | null): number =>
  sumBy(getEnableIdsByMassProduce(need), (id) => Invoke.Bag.getPropertyCount(id));

/** Of each item: nothing takes as many, and thousands would hold up the screens that list them. */
const MOST_LISTED = 100;

/** The same pieces each by itself, for those who choose among them. */
export function GetHeroMassProduce(need?: RaceNeed | null): { id: number }[] {
  return getEnableIdsByMassProduce(need).flatMap((id) =>
    Array.from({ length: Math.min(Invoke.Bag.getPropertyCount(id), MOST_LISTED) }, () => ({ id })),
  );
}
