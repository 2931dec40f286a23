import '@/core/ConfigManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { AttrMap } from '@/units/data/HeroRecord';
import '@/units/handbook/handbookData';

/** The axes of the chart, in the keys of units. */
export const AXES = ['hpMax', 'atk', 'speed', 'critDamage', 'crit', 'def'] as const;
export type Axis = (typeof AXES)[number];

/** What the best unit has of each. */
const records = (rows: readonly JsonTableRow<RowOf<'hero'>>[]): AttrMap => {
  const best: AttrMap = {};
  for (const row of rows) {
    if (!row.getValFromColName('isShow')) continue;
    const own = Invoke.handbookData.getHeroProperty(row.getValFromColName('id'));
    for (const axis of AXES) best[axis] = Math.max(best[axis] ?? 0, own[axis] ?? 0);
  }
  return best;
};

/** How strong a unit is at its best: in percent of the best unit there is, by attribute. */
export function strengthsOf(id: number): Record<Axis, number> {
  const best = Invoke.Config.get('hero')?.derive(records) ?? {};
  const own = Invoke.handbookData.getHeroProperty(id);
  const percent = (axis: Axis): number => Math.round((100 * (own[axis] ?? 0)) / (best[axis] || 1));
  return Object.fromEntries(AXES.map((axis) => [axis, percent(axis)])) as Record<Axis, number>;
}
