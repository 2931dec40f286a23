/*
 * Previews the failed compound result with item 6001 and a `chipNum` of 3.
 */
import type { cardChipCompoundFailPrefab } from '@/units/chips/compound/cardChipCompoundFailPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent<cardChipCompoundFailPrefab>('cardChipCompoundFailPrefab')!.setData({ itemId: 6001, chipNum: 3 }),
);
