import type { ItemAmount } from '@/bag/ItemAmount';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    player_upgrade: CaptainStepRow;
    /** The ship's bonus of each player level. */
    player_lv: { lv: number; attr: AttrMap };
    mothership_tech: TechRow;
    /** `num` is how many techs are active; the next one then takes a finished task. */
    mothership_tech_unlock: { num: number; unlock_quest: number; unlock_tips: string };
    mothership_tech_lev: ShipLevelRow;
    mothership_tech_skilltree: TreeRow;
    mothership_skill: ShipSkillRow;
    /** What every ship begins with. */
    mothership_config: ShipBaseRow;
    tactics: TacticsRow;
    tactics_lev: TacticsLevelRow;
    tactics_skill: TacticsSkillRow;
    tactics_fetters: TacticsFettersRow;
  }
}

/** One step of the captain's career. */
export interface CaptainStepRow {
  step: number;
  /** The name of its badge. */
  icon: string;
  title: string;
  /** The player level and the price that the next step takes. */
  limit_lv: number;
  cost: ItemAmount[];
  attr: AttrMap;
  /** The highest open floor of the skill trees; 0 when all are open. */
  ship_skill_storey: number;
  reward: ItemAmount[];
}

export interface TechRow {
  /** The tech's id. */
  type: number;
  name: string;
  desc: string;
  spine: string;
  /** What is shown before the tech is active. */
  preview_skill: number[];
}

/** Row `lev` is the ship's level; players see `big_lev`, and `small_lev` as the way to the next one. */
export interface ShipLevelRow {
  lev: number;
  big_lev: number;
  small_lev: number;
  cost: ItemAmount[];
  attr: AttrMap;
}

export interface TreeRow {
  skill_id: number;
  type: number;
  /** The floor. */
  pos: number;
}

export interface ShipSkillRow {
  id: number;
  name: string;
  desc: string;
  cd: number;
  energy: number;
  /** 1 for skills that are cast in battle. */
  is_active: number;
  cost: ItemAmount[];
  attr: AttrMap;
}

export interface ShipBaseRow {
  name: string;
  value: number[];
}

export interface TacticsRow {
  id: number;
  name: string;
  desc: string;
  cost: ItemAmount[];
  /** The merit level from which the tactic shows. */
  need_meritorious: number[];
}

export interface TacticsLevelRow {
  /** The tactic's id. */
  type: number;
  lev: number;
  /** What the next level takes. */
  cost: ItemAmount[];
  skill_id: number[];
  /** The skills to announce when this level is reached. */
  show_skill: number[];
  attr: AttrMap;
}

export interface TacticsSkillRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** The slot, from 1 to 4. */
  skill_pos: number;
  skill_lev: number;
  unlock_tactics_lev: number;
  /** The skill that follows in the same slot. */
  next_skill: number;
}

/** Shares in ten-thousandths. */
export interface TacticsFettersRow {
  /** The sum of all tactics levels that it takes. */
  lev: number;
  hp_max_per: number;
  atk_per: number;
  speed_per: number;
}

/** The floors of a tech's skill tree. */
export const FLOORS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
