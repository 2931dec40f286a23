import type { ItemAmount } from '@/bag/ItemAmount';
import type { HeroRecord } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    summon: SummonRow;
    summonPlus: SummonPlusRow;
    summonReward: { id: number; needed_times: number; reward: readonly ItemAmount[] };
  }
}

export interface SummonPlusRow {
  id: number;
  /** How many draws must have been made before wishes open. */
  summonplus_wishneed: number;
  /** What the first, the second … blessing needs. */
  summonplus_extratri: readonly number[];
  /** How many blessings there are, and how many more from a level of hero sync on. */
  summonplus_basictime: number;
  summonplus_extratime: number;
  summonplus_extralimit: number;
  /** The drops from which a blessing and the wishes are chosen; robots stand there by themselves. */
  summonplus_choose: number | readonly number[];
  summonplus_wishpool: readonly number[];
  /** How much likelier a wish becomes, in ten-thousandths. */
  summonplus_wishwei: number;
}

/** A draw pool. Of costs the first entry counts; empty cells read as an empty text. */
export interface SummonRow {
  id: number;
  /** 1 for the senior pool. */
  summon_type: number;
  one_costdiamond: readonly ItemAmount[];
  ten_costdiamond: readonly ItemAmount[];
  one_costitem: readonly ItemAmount[];
  ten_costitem: readonly ItemAmount[];
  /** How many diamond draws a day allows; 0 for any number. */
  costdiamond_limit: number;
  /** Not empty: one draw of each day is free. */
  freedelay: string | number;
  /** Seconds between free draws in an activity's pool. */
  summon_freedelay: number;
  /** Guarantees: pairs of a number of draws and a drop. */
  summon_affdrop: readonly number[];
  summon_assdrop: readonly number[];
  summon_drop: number;
  hero_show: number;
  system_open: number | string;
  extra_reward_per_draw: number | string;
  /** Whether the number of draws is rewarded, and those who draw most. */
  summon_reward: number | string;
  rank_reward: number | string;
  /** The best that it gives; empty for pools that show none. */
  key_reward_show: readonly ItemAmount[] | '';
  help_text: string;
}

/** What the server keeps of a player in a standard pool. */
export interface DrawPoolRecord {
  /** Towards the guarantee, and ever. */
  count?: number;
  totalCount?: number;
  /** When the last free draw was made. */
  freeTime?: number;
  /** Diamond draws of today. */
  diamondsCount?: number;
  blessingValue?: number;
  blessingCount?: number;
  blessingHeroId?: number | '';
  wishList?: number[];
  /** The wishes that have come true. */
  hitWishList?: number[];
  exchangePoint?: number;
  exchangeMap?: Record<string, unknown>;
}

/** What draws of a pool cost. */
export interface DrawCostInfo
  extends Partial<Pick<SummonRow, 'one_costdiamond' | 'ten_costdiamond' | 'one_costitem' | 'ten_costitem'>> {
  /** The pool. */
  id: number;
  /** The pictures of the diamonds and of the ticket. */
  img?: string;
  img1?: string;
  /** For pools that run as an activity. */
  activityId?: number;
  bgIndex?: number;
  isPolit?: boolean;
  /** Whether the pool limits the diamond draws of a day, and how many are left. */
  cbIsLimitDiamond?(activityId?: number): boolean;
  cbLeaveLimitDiamondTimes?(activityId?: number): number;
  /** Players who have neither are asked for tickets, not for diamonds. */
  asksForTickets?: boolean;
}

/** How a draw is asked for again; standard pools have no kind. */
export enum DrawKind {
  limitActivity = 2,
  activity = 3,
}

export interface DrawArgs {
  id: number;
  num: number;
}

export interface DrawnEntry extends ItemAmount {
  /** The star that it was drawn at. */
  star?: number;
}

/** What is drawn, and from which pool. */
export interface DrawOrder {
  obj: DrawCostInfo;
  args: DrawArgs;
  type?: DrawKind;
}

/** A draw on its way through the screens that show it. */
export interface Draw extends DrawOrder {
  rewards: readonly DrawnEntry[];
  /** The units that the player had before. */
  heroDatas: readonly HeroRecord[];
  /** The highest star that the player had reached with each unit before. */
  heroStarMap: Readonly<Record<string, number>>;
  /** What the pool's activity gives on top. */
  extra?: readonly ItemAmount[];
}
