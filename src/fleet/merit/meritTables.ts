import type { ItemAmount } from '@/bag/ItemAmount';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    meritorious_lev: MeritLevelRow;
    meritorious_skill: MeritSkillRow;
    meritorious_reward_pic: RankRow;
    /** Of the value only the first element counts. */
    meritorious_config: { id: string; value: readonly unknown[] };
    captain_skill_lv: CaptainSkillRow;
    /** The captain's tasks: ids of table `task`. */
    captain_skill_unlock: { id: number };
  }
}

declare module './honourBonuses' {
  interface HonorRow {
    /** The item that grants the title. */
    cost: number;
    /** The text key by which its holder is addressed. */
    call: string;
  }
}

export interface MeritLevelRow {
  lev: number;
  /** The price of one step; so many steps make the level. */
  cost: ItemAmount[];
  need_num: number;
  /** What the level gives to the ship, and each step on top. */
  atk: number;
  hp_max: number;
  dam: number;
  hit_magic: number;
  temporary_atk: number;
  temporary_hp_max: number;
  /** The skills in force. */
  skill_id: number[];
}

export interface MeritSkillRow {
  skill_id: number;
  /** The slot. */
  skill_pos: number;
  icon: string;
  name: string;
  desc: string;
  /** The merit level that switches it on. */
  unlock_lev: number;
  lev: number;
  /** What follows in the slot. */
  next_skill: number;
}

/** A rank with its picture, its name and what players get when they reach it. */
export interface RankRow {
  lev: number;
  icon: string;
  desc: string;
  reward?: ItemAmount[];
}

export interface CaptainSkillRow {
  lv: number;
  /** The ship's attributes, one in each entry. */
  shipAtt: AttrMap[];
  /** How much of them the captain takes over, in ten-thousandths. */
  convertAtt: AttrMap[];
  convertdesc: string;
  /** The price of the next level; an entry without an id marks the last one. */
  need: Partial<ItemAmount>[];
}
