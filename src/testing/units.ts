import '@/units/data/heroData';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** The player then owns just these units, by their keys: `ownUnits({ h_1: { id: 20401 }, h_2: { id: 20402 } })`. */
export function ownUnits(units: Record<string, Partial<HeroRecord>>): void {
  const worn = { wearEquipMap: {}, wearChipMap: {}, driverIdAlias: '', pilotIdAlias: '', pibroIdAlias: '' };
  const plain = {
    id: 0,
    num: 1,
    level: 1,
    syncLevel: 0,
    steps: 0,
    star: 1,
    lock: 0,
    skin: 0,
    race: 0,
    job: 0,
    ...worn,
  };
  const records = Object.entries(units).map(([idAlias, unit]) => [idAlias, { ...plain, idAlias, ...unit }]);
  Invoke.bagData.mergeBagData({ heroMap: Object.fromEntries(records) });
}
