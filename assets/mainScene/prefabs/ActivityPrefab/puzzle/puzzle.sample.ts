/*
 * Opens the puzzle preview on the current puzzle activity's first group; both must exist for it to
 * work.
 */
import { puzzle } from '@/modes/challenge/jigsaw/puzzle';
import { puzzleHelper } from '@/modes/challenge/jigsaw/puzzleHelper';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.puzzle)!;
  node.getComponent(puzzle)!.setGroup(activityId, puzzleHelper.getGroupsByActivityId(activityId)[0]);
});
