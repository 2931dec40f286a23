import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    kingdom_travel_config: { name: string; value: readonly unknown[] };
    kingdom_travel_grade: TravelGradeRow;
    kingdom_travel_pit: { id: number; reward: readonly ItemAmount[] };
    /** What chests (1) and the people with their boxes (2) say. */
    kingdom_travel_chest: { id: number; type: number; desc: string };
    kingdom_travel_trader: TravelTraderRow;
    kingdom_travel_luck: TravelLuckRow;
  }
}

export interface TravelGradeRow {
  lv: number;
  /** What it takes to leave the level; 0 at the top. */
  exp: number;
  desc: string;
  /** From here on the token can walk by itself. */
  automatic: number;
}

export interface TravelTraderRow {
  id: number;
  commodity: readonly ItemAmount[];
  price: readonly ItemAmount[];
  discount: string;
}

/** A cell of the lucky slot's reels. */
export interface TravelLuckRow {
  id: number;
  /** The reel, from 1 to 3. */
  group: number;
  reward: readonly ItemAmount[] | '';
  multiple: number | '';
}

interface TravelSettings {
  /** How many dice can be bought, and for what each. */
  dice_buy_num: number;
  dice_buy: ItemAmount;
  /** Points for each step, points for each lamp of the pit, and lamps that open it. */
  pit_dice_count: number;
  pit_dice_count_num: number;
  pit_open_count: number;
}

export const travelSetting = <K extends keyof TravelSettings>(name: K): TravelSettings[K] | undefined =>
  Invoke.Config.getRowAttr('kingdom_travel_config', 'name', name, 'value')?.[0] as TravelSettings[K] | undefined;
