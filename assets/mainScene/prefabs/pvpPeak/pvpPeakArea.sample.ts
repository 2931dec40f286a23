/*
 * Previews the area dialog with the helper's own id selected.
 */
import { pvpPeakHelper } from '@/modes/arena/pvpPeakHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, {
  prepare() {
    pvpPeakHelper.selectId = pvpPeakHelper.getId();
  },
});
