/*
 * Fills the relic star window with relic 8105, found by flattening the relic lists of the pilot
 * types into one.
 */
import { remainsHelper } from '@/fleet/relic/remainsHelper';
import { remainsUpStarPrefab } from '@/fleet/relic/remainsUpStarPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const relics = remainsHelper.getPilotTypeData().flatMap(({ data }) => data);
  node.getComponent(remainsUpStarPrefab)!.setData(relics.find(({ id }) => id === 8105));
});
