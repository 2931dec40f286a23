/*
 * Previews the chip picker with up to two materials passed in and a callback that does nothing
 * when called.
 */
import type { cardChipCompoundPickOnPrefab } from '@/units/chips/compound/cardChipCompoundPickOnPrefab';
import { pickMaterials } from '@/units/chips/compound/materials';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<cardChipCompoundPickOnPrefab>('cardChipCompoundPickOnPrefab')!
    .setData(pickMaterials().slice(0, 2), () => {}),
);
