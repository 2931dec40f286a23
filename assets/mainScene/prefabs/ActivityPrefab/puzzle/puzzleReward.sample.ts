import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { puzzleHelper } from '@/modes/challenge/jigsaw/puzzleHelper';
import { puzzleReward } from '@/modes/challenge/jigsaw/puzzleReward';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.puzzle)!;
  node.getComponent(puzzleReward)!.setGroup(activityId, puzzleHelper.getTaskGroupsByActivityId(activityId));
});
