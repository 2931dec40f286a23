import { difference, groupBy, sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { type ChipRecord, skillWorth } from '@/units/gear/chipData';
import '../ChipManager';

/** So many chips can be put together at once. */
export const MOST = 5;

const canBecomeMore = ({ id }: ChipRecord): boolean => Invoke.Chip.GetItemNextLevId(id) !== 0;

/** What the player can choose from, the best first. */
export const compoundMaterials = (): ChipRecord[] => Invoke.chipData.getUnUseChipData1().filter(canBecomeMore);

/** Chooses by itself: the least kind that there are enough of, or else the least of all. The best skills stay. */
export function pickMaterials(): ChipRecord[] {
  const kinds = Object.values(groupBy(Invoke.chipData.getUnUseChipData2().filter(canBecomeMore), ({ id }) => id));
  const chosen = kinds.find((chips) => chips.length >= MOST) ?? kinds[0] ?? [];
  return difference(chosen, sortBy(chosen, [skillWorth]).slice(MOST));
}

/** Adds a chip to the chosen ones or takes it out; a text key says why that can't be done. */
export function toggleMaterial(chosen: ChipRecord[], chip: ChipRecord): string | null {
  if (chosen.some(({ id }) => id !== chip.id)) return 'com_tips2';
  const place = chosen.findIndex(({ idAlias }) => idAlias === chip.idAlias);
  if (place >= 0) chosen.splice(place, 1);
  else if (chosen.length < MOST) chosen.push(chip);
  else return 'com_tips1';
  return null;
}
