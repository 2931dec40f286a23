/*
 * Previews the draw rewards dialog for activity 5070 and summon 902.
 */
import { buildTimesRewardsPrefab } from '@/economy/draws/rewards/buildTimesRewardsPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(buildTimesRewardsPrefab)!.setData({ activityId: 5070, summonId: 902 }),
);
