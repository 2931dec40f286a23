/*
 * Previews the area dialog with the helper's own id selected.
 */
import { pvpTopHelper } from '@/modes/arena/pvpTopHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, {
  prepare() {
    pvpTopHelper.selectId = pvpTopHelper.getId();
  },
});
