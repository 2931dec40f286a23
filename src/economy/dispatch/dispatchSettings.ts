import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

/** The settings of the errands, by their names in the table. */
export interface DispatchConfig {
  /** The point of intelligence. */
  dispatch_item: readonly number[];
  /** How many points always fit in. */
  information_max_p: number;
  /** So many points are worth a hint. */
  red_item_num: readonly ItemAmount[];
  /** What new missions cost, the first choice first. */
  refresh_cost: readonly ItemAmount[];
  /** How often a day new missions are free. */
  refresh_time_day: readonly number[];
}

declare module '@/core/tables' {
  interface Tables {
    dispatch_config: { name: keyof DispatchConfig; value: DispatchConfig[keyof DispatchConfig] };
  }
}

export const dispatchSetting = <K extends keyof DispatchConfig>(name: K): DispatchConfig[K] | null =>
  Invoke.Config.getRowAttr('dispatch_config', 'name', name, 'value') as DispatchConfig[K] | null;
