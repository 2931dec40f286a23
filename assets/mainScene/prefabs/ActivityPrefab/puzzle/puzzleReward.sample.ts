/*
 * Opens the reward dialog's preview with all task groups of the current puzzle activity, where the
 * puzzle preview takes just one group.
 */
import { puzzleHelper } from '@/modes/challenge/jigsaw/puzzleHelper';
import { puzzleReward } from '@/modes/challenge/jigsaw/puzzleReward';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.puzzle)!;
  node.getComponent(puzzleReward)!.setGroup(activityId, puzzleHelper.getTaskGroupsByActivityId(activityId));
});
