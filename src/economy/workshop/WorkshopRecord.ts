import type { ItemAmount } from '@/bag/ItemAmount';

declare module '@/core/tables' {
  interface Tables {
    /** The workshop's facilities. */
    hangup_sys: {
      id: number;
      /** The workshop level that opens it, and those that open its slots. */
      unlock: number;
      slot_unlock: readonly number[];
      /** Featured units: pairs of a unit and its extra ratio. */
      master: readonly number[];
      /** The item that it makes faster. */
      hook_item: number;
    };
    /** What a unit of that star adds in a facility. */
    star_addition: { star: number; addition: number };
    /** The tasks of facilities; `type` is the facility, `quest_bid` the group. */
    sys_quest: { id: number; type: number; quest_bid: number | string; lev: number; hook_ratio: number };
  }
}

/** A unit in a facility's slot, 1 to 4. */
export interface PlacedHero {
  id: number;
  pos: number;
}

interface FacilityQueue {
  id: number;
  /** Servers may leave out empty lists. */
  heroIds?: readonly PlacedHero[];
  /** The last task reached of each group. */
  taskIds: readonly number[];
}

export interface WorkshopRecord {
  level: number;
  resDayTime: number;
  /** The speed-ups that were used, of `quickenLimit`. */
  num: number;
  /** The free ones among them. */
  freeNum: number;
  quickenLimit: number;
  /** When the production was last collected, in server milliseconds; 0 before the first time. */
  receiveTime: number;
  buyNum: number;
  work_queue: readonly FacilityQueue[];
  totalDayNum: number;
  /** What has gathered, as the server last told. */
  previewDropArr: readonly ItemAmount[];
}

export const newRecord = (): WorkshopRecord => ({
  level: 1,
  resDayTime: 0,
  num: 0,
  freeNum: 0,
  quickenLimit: 0,
  receiveTime: 0,
  buyNum: 0,
  work_queue: [],
  totalDayNum: 0,
  previewDropArr: [],
});
