import { ActivityHelper, type ActivityType } from '@/activities/framework/ActivityHelper';
import { ActivityPanel } from '@/activities/framework/ActivityPanel';
import { type Sample, sample } from './sample';

/** The panel of the first activity of a kind, as its container opens it. */
export const activitySample = (type: ActivityType): Sample =>
  sample((node) => {
    const activity = ActivityHelper.getActivityInfoByType(type);
    if (!activity) throw new Error(`The stand-in server has no activity of kind ${type}.`);
    node.getComponent(ActivityPanel)!.setActivityId(activity.activityId);
  });
