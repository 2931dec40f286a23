import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';

declare module '@/core/tables' {
  interface Tables {
    /** Drivers, who can be mounted on a unit, with a row for each of their levels. */
    driver: DriverRow;
    /** What a study costs as "need1", and from which star on units carry a driver as "hero_star". */
    driver_config: { id: string; value: readonly (ItemAmount | number)[] };
    /** The most that studies can give of each attribute. */
    driver_learning: { attr: string; attr_value: number };
  }

  interface DriverRow {
    id: number;
    lev: number;
    /** What the level takes. */
    need: readonly ItemAmount[];
    /** What they add to all units, one attribute in each record. */
    pram: readonly Readonly<Record<string, number>>[];
    /** Their combat score. */
    score: number;
    /** Ids of `skill_desc`; empty without a skill. The last one comes with the highest level. */
    skill1: number | '';
    skill2: number | '';
    skill3: number | '';
    skill4: number | '';
    /** 1 for those of the list, and their order there. */
    show: number;
    sort: number;
  }
}

export type DriverRow = RowOf<'driver'>;

/** A driver at his levels, from the first one on. */
export const driverRows = (id: number): DriverRow[] => Invoke.Config.getRowInfos('driver', 'id', id);

/** Units of few stars carry no driver. */
export const canCarryDriver = ({ star }: { star: number }): boolean =>
  star >= Number(Invoke.Config.getRowAttr('driver_config', 'id', 'hero_star', 'value')?.[0] ?? 0);
