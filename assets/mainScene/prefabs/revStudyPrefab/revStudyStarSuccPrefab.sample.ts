/*
 * Shows the new-star window for the first artifact in the player data.
 */
import { Invoke } from '@/core/services';
import { revStudyStarSuccPrefab } from '@/fleet/artifacts/revStudyStarSuccPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const [artifact] = Invoke.revStudyData.getDatas();
  // The spread makes a copy, so the stored artifact keeps its star count.
  node.getComponent(revStudyStarSuccPrefab)!.setData({ ...artifact, star: artifact.star - 1 });
});
