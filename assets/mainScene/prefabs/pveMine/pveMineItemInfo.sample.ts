/*
 * Previews the dialog on floor 4, which prepare selects to match the lookup.
 */
import { pveMineHelper } from '@/modes/pve/mine/pveMineHelper';
import { giving, sample } from '../../../../tools/preview/sample';

/** A point that another player holds. */
export default sample(
  (node) => {
    // A point counts as held when its userId is truthy.
    const point = pveMineHelper.getMinePointInfoMap(4, 1)?.find(({ userId }) => userId);
    giving(point)?.(node);
  },
  { prepare: () => pveMineHelper.setSelectFloor(4) },
);
