import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';

declare module '@/core/tables' {
  interface Tables {
    /** The plots of the map: the commander's level that each takes, and what opens it. */
    experiment_slot: { id: number; level: number; cost: readonly ItemAmount[] | '' };
    experiment_type: ExperimentTypeRow;
    /** What an experiment can yield, by the kind of output. */
    experiment_output: { type: number; items: readonly number[] };
    /** Completing an experiment at once costs so much for every so many seconds. */
    experiment_quick: { id: number; seconds: number; cost: readonly ItemAmount[] };
    /** The tasks of the research. */
    experiment_task: { id: number };
  }
}

/** A field of research. */
export interface ExperimentTypeRow {
  id: number;
  /** The item that stands for it. */
  item: number;
  /** How likely each kind of output is. */
  item_rand: readonly [number, number, number];
  /** What one experiment costs: any of these. */
  cost: readonly ItemAmount[];
  /** The commander's level that opens it, and the text key that says so. */
  level: number;
  lock_des: string;
}
