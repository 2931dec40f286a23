/*
 * Previews the successful compound result by passing chip id 6003 to `setData`.
 */
import type { cardChipCompoundSuccPrefab } from '@/units/chips/compound/cardChipCompoundSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent<cardChipCompoundSuccPrefab>('cardChipCompoundSuccPrefab')!.setData(6003),
);
