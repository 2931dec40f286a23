import type { ItemAmount } from '@/bag/ItemAmount';

declare module '@/core/tables' {
  interface Tables {
    /** The stages of the main line in their order. */
    principal_chapter: StageRow;
    prcipal_event: EventRow;
    principal_config: { name: string; value: readonly (number | ItemAmount)[] };
    principal_renown: { camp_id: number; camp_name: string };
    /** The bands of renown, from low to high. */
    principal_renown_lev: { renown_min: number; renown_max: number; camp_name: string; bar_colour: number };
    principal_renown_chapter: ChapterRow;
    principal_renown_idle: IdleRow;
    taskPass: { chapter: number; task: number; lev: number };
  }
}

export enum StageType {
  main = 1,
  branch = 2,
}

export interface StageRow {
  id: number;
  chapter: number;
  lev: number;
  /** The number that the player sees. */
  lev_show: number;
  lev_name: string;
  plot_desc: string;
  /** 1 on a chapter's first stage. */
  sign: number;
  /** A chapter's last stage names itself, or a stage of another chapter. */
  next_lev: readonly [chapter: number, lev: number];
  /** The events of its slots, each in a list of one; empty where there is none. */
  event1: readonly number[];
  event2: readonly number[];
  event3: readonly number[];
  type: StageType;
  /** The branch stage that opens when an event here is finished; 0 for none. */
  branch: number;
  lev_limit: number;
  /** Stages of one group share a dot on the map, with its label and place. */
  group: number;
  group_name: string;
  pos: readonly [x: number, y: number];
  boss: number;
  /** The battlefield, and the combat that is advised. */
  mapid: number;
  fighting_power: number;
  is_branch: number;
  principal_win_reward: readonly ItemAmount[];
  repeat_win_reward: readonly ItemAmount[];
  principal_fail_reward: readonly ItemAmount[];
  repeat_fail_reward: readonly ItemAmount[];
}

export interface EventRow {
  event_id: number;
  event_type: number;
  event_name: string;
  event_desc: string;
  /** The event shows only when these are met; 0 for none. */
  trigger_condition1: number;
  trigger_value1: readonly number[];
  trigger_condition2: number;
  trigger_value2: readonly number[];
  /** It can be entered only when these are met; 0 for none. */
  join_condition1: number;
  join_value1: readonly number[];
  join_condition2: number;
  join_value2: readonly number[];
  /** The enemies; 0 or empty when nothing is fought. */
  unit_id: number | readonly number[];
  /** What it takes, in a list of one. */
  event_cost: readonly ItemAmount[];
  /** Of the code to decipher: the letters in a row, the rows and the seconds. */
  game2_lattice: readonly number[];
  /** Of the assembly game: the unit, its number of parts and the seconds to put them together. */
  game3_lattice: readonly number[];
  talk_id: number;
  after_talk_id: number;
}

export interface ChapterRow {
  chapter: number;
  big_chapter: number;
  big_chapter_name: string;
  chapter_name: string;
  camp_id: number;
  sceneid: number;
  /** How many pictures the map has, and how many tiles they fill. */
  scenepic_num: readonly [pictures: number, tiles: number];
  /** The name of the adventure's map, and who fights there: skeletons by their names. */
  idle_map: number | string;
  idle_hero: readonly string[];
  idle_monster: readonly string[];
  /** What moves on the map, and where. */
  map_spine: readonly (readonly [name: string, x: number, y: number])[];
}

/** The monsters that the adventure meets next on a map. */
export interface IdleRow {
  idle_map: number | string;
  /** Where the units begin here, and where they march once the monsters are beaten. */
  refresh_hero: readonly [startX: number, startY: number, nextX: number, nextY: number];
  refresh_monster: readonly [x: number, y: number];
}

/** Offered where a stage has no event for the player: it is jumped over. */
export const PLACEHOLDER_EVENT = 1_100_024;
/** Always stands behind the other events of its stage. */
export const LAST_EVENT = 1_100_034;

export const SLOTS = [1, 2, 3] as const;
export type Slot = (typeof SLOTS)[number];
