/*
 * Sums what the active bonds give, each table row multiplied by how often its bond is active, and
 * registers the sum as a bonus that depends on no single unit.
 */
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { mergeAttr, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import '../fetter/fetterData';
import type { AttrMap } from '../data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    heroFettersattr: { id: number; hp_max: number; atk: number; speed: number; def: number };
  }
}

const BONUS = ['hp_max', 'atk', 'speed', 'def'] as const;

/** The bonds between units. */
export function getFetterAdded(): AttrMap {
  // Starting from zeros keeps all four keys in the result, even when no bond is active.
  const sum: AttrMap = { hp_max: 0, atk: 0, speed: 0, def: 0 };
  for (const [id, count] of Object.entries(Invoke.fetterData.getFetterInfo().starActiveCountMap ?? {})) {
    const row = Invoke.Config.getRow('heroFettersattr', { key: 'id', value: id });
    // An id without a row is passed over. With a count of 3, a row of 10 hp_max adds 30.
    if (row) mergeAttr(sum, row.getObj(BONUS), count);
  }
  return toUnitAttr(sum);
}

bonusSource('heroAttr', getFetterAdded, 'all');
