import { Invoke } from '@/core/services';
import '@/units/growth/chipChecks';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** The places of a unit's chips. */
export const CHIP_SLOTS = [0, 1] as const;
const OPENING = ['open_lev', 'open_lev2'] as const;

/** Whether the unit is far enough to wear a chip there, or still wears one from a time when it was. */
export function isChipSlotOpen({ level, syncLevel, star, wearChipMap }: HeroRecord, slot: number): boolean {
  if (Object.values(wearChipMap).some(({ pos }) => pos === slot)) return true;
  const row = Invoke.Config.get('tactics_chip_config')?.getRow(0);
  const [neededLevel, neededStar] = row?.getValFromColName(OPENING[slot]!) ?? [0, 0];
  return Math.max(level, syncLevel) >= neededLevel && star >= neededStar;
}
