import { openScreen } from '@/ui/screens/openScreen';
import type { ChipRecord } from '@/units/gear/chipData';
import { type ChipDetails, ChipUse, type cardChipDetailsPrefab } from '../cardChipDetailsPrefab';

/** Explains a chip that may be used up. */
export function showMaterial({ idAlias, id }: ChipRecord): void {
  const details: ChipDetails = { chipData: { idAlias, id }, userType: ChipUse.material };
  openScreen<cardChipDetailsPrefab>('public/prefabs/cardChipDetailsPrefab', 'Canvas', details);
}
