import type { ItemAmount } from '@/bag/ItemAmount';

declare module '@/core/tables' {
  interface Tables {
    passConfig: PassRow;
    /** The levels of all passes, in their order. */
    passRewardConfig: PassRewardRow;
  }
}

/** A battle pass. */
export interface PassRow {
  id: string;
  /** The item that brings the pass on. */
  exp_item: number;
  /** 0 for lines that are open from the start. */
  unlock_type_0: number;
  unlock_type_1: number;
  /** What opens the base line. */
  unlock_param_0: readonly ItemAmount[];
  /** The product that opens the advanced line, by its id in table `pay`. */
  unlock_param_1: readonly number[];
  /** The tasks that bring the pass on. */
  quest_show: readonly number[];
  /** Not empty if the pass gives experience every week. */
  weekly_exp: readonly unknown[];
  /** What one bought level costs. */
  level_cost: readonly ItemAmount[];
  switch_time: unknown;
  switch_name: unknown;
  /** Stands for itself among its relatives. */
  is_oneself: number;
  unlock_system: unknown;
  /** Its place among the tabs. */
  sort: number;
  /** In days; 0 without an end. */
  lasts: number;
}

export interface PassRewardRow {
  /** The pass. */
  id: string;
  level: number;
  /** The experience of all levels up to this one, or the stage of the main line. */
  needed_exp: number;
  /** The first entry counts. */
  reward_0: readonly ItemAmount[];
  /** One or two entries. */
  reward_1: readonly ItemAmount[];
}
