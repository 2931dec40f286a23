import type { ItemAmount } from '@/bag/ItemAmount';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    /** All kinds of reinforcement robots. */
    reinforce_robot_make: RobotRow;
    reinforce_robot_star: RobotStarRow;
    reinforce_robot_lev: RobotLevelRow;
    reinforce_robot_skill: RobotSkillRow;
    reinforce_lev: BaseLevelRow;
    /** Which kinds of robots make a bond. */
    reinforce_team: { id: number; team: number; team_name: string };
    /** What a bond adds to all units, by its level. */
    reinforce_team_star: { team: number; star: number } & Record<BondBonus, number>;
    /** The buffs that a robot's skill brings at a star. */
    reinforce_lev_desc: RobotBuffsRow;
    /** What one of an item can be turned into. */
    reinforce_decompose: { id: number; item: readonly ItemAmount[] };
    heroGrow: { heroID: number; atk: number };
  }
}

export const BOND_BONUSES = ['add_hp', 'add_atk', 'hp_max_per', 'atk_per', 'damage', 'damage_r'] as const;
type BondBonus = (typeof BOND_BONUSES)[number];

export const ROBOT_ATTRS = ['add_hp', 'add_atk', 'add_def'] as const;
/** What robots, or the base, have for themselves. */
export type RobotAttrs = Record<(typeof ROBOT_ATTRS)[number], number>;

export interface RobotRow {
  id: number;
  quality: number;
  /** 2 for robots that the industry adds nothing to. */
  inherit: number;
  /** What the robot takes, and each of its stars. */
  cost: ItemAmount[];
  max_star: number;
  /** Up to two text keys that say what its skill is for. */
  label: readonly string[];
}

/** What a robot has at so many stars. */
export interface RobotStarRow extends RobotAttrs {
  id: number;
  star: number;
  skill: number;
  score: number;
  base_harm: number;
}

/** What its level adds to the robot, and what to all units. */
export interface RobotLevelRow {
  id: number;
  lev: number;
  score: number;
  add_dam: number;
  value: readonly AttrMap[];
}

/** The skill of a robot with so many stars while its level is in the range. */
export interface RobotSkillRow {
  id: number;
  star: number;
  lev: [lowest: number, highest: number];
  cd: number;
  skill: number;
}

/** Rates are in ten-thousandths. */
export interface BaseLevelRow extends RobotAttrs {
  lev: number;
  /** What the level of the industry adds. */
  atk_per: number;
  hp_max_per: number;
  speed: number;
  dam_up_per: number;
  /** What the level of the base has on top of its own attributes. */
  value: readonly AttrMap[];
  /** How much of the robots' attributes the base gets. */
  reinforce_convert: number;
  /** By how much all units gain. */
  hero_convert: number;
  /** What it takes to reach the level. */
  cost: ItemAmount[];
}

export interface RobotBuffsRow {
  id: number;
  star: number;
  buff_label: readonly string[];
  buff_desc: readonly string[];
  buff_desc_value: readonly (readonly (number | string)[])[];
}
