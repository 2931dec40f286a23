import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/units/data/CardManager';
import '@/units/gear/equipData';
import type { HeroRecord } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    /** What a full set of equipment adds, by the unit's job and its weakest piece. */
    equip_star_res: { type: string; star: number } & Readonly<Record<string, number | string>>;
    equip_upgrade_res: { type: string; lev: number } & Readonly<Record<string, number | string>>;
  }
}

/** A set is as good as its lowest star, or its lowest strength. */
export type ResonanceKind = 'star' | 'level';
export type ResonanceAttr = Readonly<Record<string, number | null>>;

export const RESONANCE_PLACES = [1, 2, 3, 4, 5, 6] as const;

const ATTRIBUTES = {
  star: ['atk', 'hp_max', 'res', 'dam', 'speed'],
  level: ['atk', 'hp_max', 'atk_per', 'hp_max_per', 'speed'],
} as const;

interface Tier {
  tier: number;
  row: Readonly<Record<string, number | string>>;
}

export interface Resonance {
  reached: number;
  /** Nothing after the last one. */
  next: number | null;
  most: number;
  nowAttr: ResonanceAttr;
  nextAttr: ResonanceAttr;
}

/** How far the equipment of a unit resonates, and what that gives. */
export function resonanceOf(
  { id, wearEquipMap }: Pick<HeroRecord, 'id' | 'wearEquipMap'>,
  kind: ResonanceKind,
): Resonance {
  const tiers = tiersOf(Invoke.Card.GetJobById(id), kind);
  const most = tiers.at(-1)?.tier ?? 0;
  const worn = Object.values(wearEquipMap);
  const isFull = worn.length >= RESONANCE_PLACES.length;
  const weakest = isFull ? Math.min(...worn.map(({ idAlias }) => gradeOf(idAlias)[kind])) : 0;
  const reached = isFull ? tierFor(tiers, weakest, kind) : 0;
  const place = tiers.findLastIndex(({ tier }) => tier === reached);
  const next = tiers[place + 1];
  const keys = ATTRIBUTES[kind];
  const valuesOf = (one: Tier | undefined): ResonanceAttr =>
    Object.fromEntries(keys.map((key) => [key, one ? Number(one.row[key] || 0) : null]));
  return {
    reached,
    next: next?.tier ?? null,
    most,
    nowAttr: valuesOf(tiers[place]),
    nextAttr: next ? valuesOf(next) : {},
  };
}

/** The star of a piece's kind, and its strength. */
export function gradeOf(idAlias: string): Record<ResonanceKind, number> {
  const piece = Invoke.equipData.getDataByIdAlias(idAlias, true);
  const star = piece && Invoke.Config.getRowAttr('itemEquip', 'id', piece.id, 'star', true, true);
  return { star: star ?? 0, level: piece?.strong ?? 0 };
}

function tiersOf(job: number, kind: ResonanceKind): Tier[] {
  const { Config } = Invoke;
  return kind === 'star'
    ? Config.getRowInfos('equip_star_res', 'type', `${job}`).map((row) => ({ tier: row.star, row }))
    : Config.getRowInfos('equip_upgrade_res', 'type', `${job}`).map((row) => ({ tier: row.lev, row }));
}

/** Stars count for the tier that they come nearest to from below, strength for the last one that it has reached. */
function tierFor(tiers: readonly Tier[], weakest: number, kind: ResonanceKind): number {
  const found =
    kind === 'star'
      ? (tiers.find(({ tier }) => tier >= weakest) ?? tiers.at(-1))
      : tiers.findLast(({ tier }) => tier <= weakest);
  return found?.tier ?? 0;
}
