import type { AttrMap } from '@/units/data/HeroRecord';
import './relicAttributes';
import type { ItemAmount } from '@/bag/ItemAmount';
import '../pilot/pilotHelper';

declare module '@/core/tables' {
  interface Tables {
    pilot_awaken: RelicAwakenRow;
    pilot_privilege: PrivilegeRow;
    pilot_job: JobLevelRow;
  }
}

declare module './relicAttributes' {
  interface RelicRow {
    /** What it takes to get the relic. */
    unlock_cost: readonly ItemAmount[];
    type: RelicType;
    /** Relics that are offered to units. */
    show: number;
    score: number;
  }

  interface RelicStarRow {
    /** What the next star takes. */
    star_cost: readonly ItemAmount[];
    /** The race that each entry of `pram` is for; 0 for all. */
    race: readonly number[];
    score: number;
    /** 1 when `special_skill_id` is a privilege; else it is a skill, or with an `effect_type` the row says it itself. */
    source_type: number;
    special_skill_id: number | '';
    effect_type: number;
    desc: string;
    attr: readonly AttrMap[];
  }
}

export enum RelicType {
  /** For all units, or those of a race. */
  general = 1,
  /** For a single unit. */
  exclusive = 2,
}

export interface RelicAwakenRow {
  id: number;
  awaken_cost: readonly ItemAmount[];
  pram: readonly AttrMap[];
  race: readonly number[];
  /** The names of the attributes. */
  desc: readonly string[];
  privilege_id: number | '';
}

/** Something that relics allow; from 3 to 5 it counts in the battles of a scene. */
export interface PrivilegeRow {
  id: number;
  type: number;
  type_item: readonly [bonus: string, scene: number | string] | '';
  pram: number;
  /** In ten-thousandths. */
  pram1: number;
  desc: string;
}

export interface JobLevelRow {
  /** The job; 0 stands for all of them. */
  type: number;
  lev: number;
  pram: readonly AttrMap[];
  /** The names of the attributes. */
  desc: readonly string[];
  /** What it takes to reach the level. */
  cost: readonly ItemAmount[];
}
