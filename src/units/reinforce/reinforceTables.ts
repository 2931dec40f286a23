import type { AttrMap } from '@/hero/HeroRecord';
import type { ItemAmount } from '@/player/bag/ItemAmount';

declare module '@/core/tables' {
  interface Tables {
    /** All kinds of reinforcement robots. */
    reinforce_robot_make: RobotRow;
    reinforce_robot_star: RobotStarRow;
    reinforce_robot_lev: RobotLevelRow;
    reinforce_robot_skill: RobotSkillRow;
    /** What each level of the reinforcements' industry adds, in ten-thousandths. */
    reinforce_lev: { lev: number; atk_per: number; hp_max_per: number; speed: number; dam_up_per: number };
    heroGrow: { heroID: number; atk: number };
  }
}

export interface RobotRow {
  id: number;
  quality: number;
  /** 2 for robots that the industry adds nothing to. */
  inherit: number;
  cost: ItemAmount[];
  max_star: number;
}

/** What a robot has at so many stars. */
export interface RobotStarRow {
  id: number;
  star: number;
  skill: number;
  score: number;
  base_harm: number;
  add_hp: number;
  add_atk: number;
  add_def: number;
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
