/*
 * Previews the first place card with ranking data requested for the current combat rank activity.
 * The card is filled in the callback, so it stays unfilled until the answer arrives.
 */
import { combatRankBigItemPrefab } from '@/activities/general/combatRank/combatRankPodium';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId, type } = ActivityHelper.getActivityInfoByType(ActivityType.combatRank)!;
  // A result without `rankList` becomes an empty list, so `setData` then gets undefined as its
  // first argument.
  ActivityHelper.requestRank123(type, activityId, 3, ({ result: { rankList = [] } }) =>
    node.getComponent(combatRankBigItemPrefab)!.setData(rankList[0], 1, activityId),
  );
});
