import '@/core/ConfigManager';
import { clamp } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { ReformInlayRow } from '@/units/bonuses/refit';
import type { HeroRecord } from '@/units/data/HeroRecord';

declare module '@/units/bonuses/refit' {
  interface ReformInlayRow {
    /** What remaking a unit to this level takes: items, and with a star copies of the unit. */
    cost: readonly (ItemAmount & { star?: number })[];
  }
}

/** So many levels make a tier of talents. */
export const TIER = 5;
const BONUSES = ['add_atk', 'add_hp', 'add_def'] as const;

/** How many levels of a tier the unit has. */
export const tierProgress = ({ reformLev = 0 }: HeroRecord, tier: number): number =>
  clamp(reformLev - TIER * (tier - 1), 0, TIER);

/** All levels of the unit's group, from the first on. */
export function remakeLevels({ id }: HeroRecord): ReformInlayRow[] {
  const group = Invoke.Config.getRow('reform', { key: 'id', value: id, isAllowRowNull: true })?.getValFromColName(
    'group',
  );
  return group === undefined ? [] : Invoke.Config.getRowInfos('reform_inlay', 'group', group);
}

/** The items that its levels have cost. */
export const remakeReturns = (unit: HeroRecord): ItemAmount[] =>
  remakeLevels(unit).flatMap(({ lv, cost }) => (lv <= (unit.reformLev ?? 0) ? cost.filter(({ star }) => !star) : []));

/** What a level gives, in the order of lists; zeros without a row. */
export function remakeBonuses(unit: HeroRecord, level: number): { name: string; value: number }[] {
  const row = remakeLevels(unit).find(({ lv }) => lv === level);
  return BONUSES.map((name) => ({ name: Invoke.PropertyMgr.attrKeyReplace(name), value: row?.[name] ?? 0 }));
}
