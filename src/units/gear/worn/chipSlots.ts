import { Invoke } from '@/core/services';
import '@/units/growth/chipChecks';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** The places of a unit's chips. */
export const CHIP_SLOTS = [0, 1] as const;
const OPENING = ['open_lev', 'open_lev2'] as const;

/** Whether the unit is far enough to wear a chip there. */
export function isChipSlotOpen({ level, syncLevel, star }: HeroRecord, slot: number): boolean {
  const row = Invoke.Config.get('tactics_chip_config')?.getRow(0);
  const [neededLevel, neededStar] = row?.getValFromColName(OPENING[slot]) ?? [0, 0];
  return Math.max(level, syncLevel) >= neededLevel && star >= neededStar;
}
