/*
 * Previews the star-up result for `c_6202`, with 6201 as the former id.
 */
import type { chipUpStarSucc } from '@/units/chips/develop/chipUpStarSucc';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent<chipUpStarSucc>('chipUpStarSucc')!.setData({ idAlias: 'c_6202', oldId: 6201 }),
);
