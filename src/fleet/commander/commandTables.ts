import type { ItemAmount } from '@/bag/ItemAmount';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    command_knowledge: KnowledgeRow;
    command_upgrade: CommandRow;
    /** The attributes that a commander raises, one in each row. */
    command_upgrade_atr: { type: number; atr_show: string };
    command_config: { name: CommandSetting; value: readonly number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    commandKnowledgeData: CommandKnowledgeInfo;
  }
}

export type TypeLevels = Partial<Record<string, number>>;

/** What the player has learnt; types and camps that are missing are at level 0. */
export interface CommandKnowledgeInfo {
  knowledgeTypeMap?: TypeLevels;
  /** By camp, then by type. */
  commandTypeMap?: Partial<Record<string, TypeLevels>>;
  resetNum?: number;
}

export interface KnowledgeRow {
  type: number;
  lev: number;
  name: string;
  /** The whole bonus of the level; its first map counts. */
  atr: readonly AttrMap[];
  /** The price of the step to the next level; empty at the last one. */
  cost: ItemAmount[];
}

export interface CommandRow extends KnowledgeRow {
  /** The race that the bonus is for. */
  camp: number;
  /** The displayed level, and the steps made in it. */
  lev_show: number;
  lev_min_show: number;
}

export type CommandSetting =
  | 'max_knowledge_lev'
  | 'lev_min_show_max'
  | 'reset_item'
  | 'first_reset_consume'
  | 'reset_consume_var'
  | 'return_resource';
