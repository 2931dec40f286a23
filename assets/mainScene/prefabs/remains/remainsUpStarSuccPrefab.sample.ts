/*
 * Opens the relic result window with fixed data: relic 8105 at star 3.
 */
import { remainsUpStarSuccPrefab } from '@/fleet/relic/remainsUpStarSuccPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(remainsUpStarSuccPrefab)!.setData({ idAlias: 'js_8105', id: 8105, star: 3 }),
);
