/*
 * Dresses or strips a unit in one go and tells which of the two is due. Equipment and chips travel
 * in separate requests, each reporting the changed unit when its callback runs. The choice between
 * dressing and stripping looks at equipment alone, so a better free chip does not bring the
 * dressing button back.
 */
import { TooltipText } from '@/ui/overlays/TooltipText';
import { cardChipHelper } from '@/units/chips/cardChipHelper';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { isFree } from '@/units/gear/wearable';
import { unitChanged } from '@/units/unitNews';

export const EQUIP_PLACES = [1, 2, 3, 4] as const;

/** Has the unit wear the best that is free: equipment first, then chips. */
export function wearBest(unit: HeroRecord): void {
  const { idAlias } = unit;
  // Places without a better piece drop out of the list: if just places 1 and 3 have one, two keys
  // are sent.
  const pieces = EQUIP_PLACES.flatMap((pos) => cardHelper.getHeroBestEquip(unit, pos) ?? []).filter(isFree);
  const keys = pieces.map((piece) => piece.idAlias);
  if (keys.length > 0) cardHelper.wearEquip(idAlias, 0, keys, () => unitChanged(idAlias));
  else TooltipText.i18nShow('equip_65');
  // Chips are tried even when no equipment was found, so the toast above can appear although a
  // chip is put on.
  const picks = cardHelper.getHeroBestChip(unit);
  if (picks.length > 0) cardChipHelper.wearChip(idAlias, 0, picks, () => unitChanged(idAlias));
}

/** Takes everything off. */
export function wearNothing({ idAlias, wearEquipMap, wearChipMap }: HeroRecord): void {
  const pieces = Object.values(wearEquipMap).map((piece) => piece.idAlias);
  if (pieces.length > 0) cardHelper.wearEquip(idAlias, 1, pieces, () => unitChanged(idAlias));
  // The request names the chip's key `chipId` and needs the slot beside it, whereas equipment goes
  // by key alone.
  const chips = Object.values(wearChipMap).map(({ idAlias: chipId, pos }) => ({ chipId, pos }));
  if (chips.length > 0) cardChipHelper.wearChip(idAlias, 1, chips, () => unitChanged(idAlias));
}

/** Whether there is more for the unit to put on than to take off. */
export const shouldDress = ({ idAlias, wearEquipMap }: HeroRecord): boolean =>
  Object.keys(wearEquipMap).length === 0 || cardHelper.getHeroEquipAllPosWear(idAlias, true);
