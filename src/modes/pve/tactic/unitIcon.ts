import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { Invoke } from '@/core/services';
import '@/units/data/heroData';

/** A unit of the player as an icon; nothing for an empty place, or for a unit that is gone. */
export function iconOf(idAlias: string | null | undefined): ItemIconOptions | null {
  const unit = idAlias ? Invoke.heroData.getDataByIdAlias(idAlias) : null;
  return unit ? { id: unit.id, idAlias } : null;
}
