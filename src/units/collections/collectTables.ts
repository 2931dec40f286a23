import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    /** The pieces that can be collected, by the ids of their items. */
    collect: CollectRow;
    collect_star: CollectStarRow;
    collect_cp: CollectGroupRow;
    collect_club: CollectClubRow;
  }
}

/** The feature, in `system_open`, that brings the draws. */
export const COLLECT_DRAWS = 1114;

export interface CollectRow {
  id: number;
  /** The room. */
  type: number;
  group: number;
  /** What another copy becomes when the piece can rise no further. */
  resolve: readonly ItemAmount[];
}

export type Scores = Record<ScoreKind, number>;
export type ScoreKind = (typeof SCORE_KINDS)[number];
export const SCORE_KINDS = ['art', 'culture', 'practical'] as const;

interface CollectStarRow extends Record<ScoreKind, number | ''> {
  id: number;
  star: number;
  /** What it costs to reach the star. */
  need: readonly ItemAmount[];
  /** What the piece gives to all units, with words for it. */
  star_pram: AttrMap;
  skill: number | '';
  desc: string;
}

interface CollectGroupRow {
  group: number;
  /** 0 once the group is complete. */
  star: number;
  name: string;
  img: string;
  skill_name: string;
  /** The pieces that it strengthens, by their room; 0 for all units. */
  target_type: number;
  pram: AttrMap;
  desc: string;
}

interface CollectClubRow {
  type: number;
  lev: number;
  /** What the level costs, and the scores that it takes. */
  need: readonly ItemAmount[] | '';
  need_art: number;
  need_culture: number;
  need_practical: number;
  pram: AttrMap | '';
  pram_desc: readonly string[];
  special_pram: readonly [kind: number, value: number] | '';
  special_pram_desc: string;
}

export const collectRow = (id: number): CollectRow | null => Invoke.Config.getRowInfo('collect', 'id', id, true);

export const starRow = (id: number, star: number): CollectStarRow | null =>
  Invoke.Config.getRow('collect_star', {
    key: 'id',
    value: id,
    key2: 'star',
    value2: star,
    isAllowRowNull: true,
  })?.getInfo() ?? null;

export const groupRow = (group: number, star = 0): CollectGroupRow | null =>
  Invoke.Config.getRow('collect_cp', {
    key: 'group',
    value: group,
    key2: 'star',
    value2: star,
    isAllowRowNull: true,
  })?.getInfo() ?? null;

export const clubRow = (type: number, lev: number): CollectClubRow | null =>
  Invoke.Config.getRow('collect_club', {
    key: 'type',
    value: type,
    key2: 'lev',
    value2: lev,
    isAllowRowNull: true,
  })?.getInfo() ?? null;
