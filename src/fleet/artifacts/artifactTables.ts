import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import type { RelicRow, RelicStarRow } from '@/units/bonuses/relics';
import '../relic/relicTables';

declare module '@/core/tables' {
  interface Tables {
    /** How far an artifact can rise with so many stars. */
    artifact_research_max_lev: { star: number; lev: number };
  }
}

declare module '@/units/bonuses/relics' {
  interface RelicStarRow {
    /** What the special bonus counts, 0 for none; what belongs to that, and how much of it makes a step. */
    effect_type: number;
    param1: number;
    param2: number;
    max_num: number;
  }

  interface RelicLevelRow {
    /** What the next level takes. */
    cost: readonly ItemAmount[];
  }
}

export const artifactRow = (id: number): RelicRow | null => Invoke.Config.getRowInfo('artifact_research', 'id', id);

export const artifactStar = (id: number, star: number): RelicStarRow | null =>
  Invoke.Config.getRow('artifact_research_star', {
    key: 'id',
    value: id,
    key2: 'star',
    value2: star,
    isAllowRowNull: true,
  })?.getInfo() ?? null;

/** The highest level with so many stars. */
export const levelCap = (star: number): number =>
  Invoke.Config.getRowAttr('artifact_research_max_lev', 'star', star, 'lev', true) ?? 0;

/** What it takes to leave a level. */
export const levelCost = (id: number, level: number): readonly ItemAmount[] =>
  Invoke.Config.getRowAttrByPrimaryKey2(
    'artifact_research_lev',
    'type',
    artifactRow(id)?.lev_type,
    'lev',
    level,
    'cost',
    true,
  ) || [];
