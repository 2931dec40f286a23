/*
 * Previews the ranking for the boss challenge activity that ActivityHelper returns.
 */
import { bossChallengeData } from '@/activities/general/bossChallenge/bossChallengeData';
import { bossRankPrefab } from '@/activities/general/bossChallenge/bossRankPrefab';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.boosChallenge)!;
  // setData waits for the callback, since the ranking has to be requested before the page is
  // filled.
  bossChallengeData.requestRank(activityId, () => node.getComponent(bossRankPrefab)!.setData(activityId));
});
