import { ActivityHelper, type ActivityTag, type ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { type Sample, sample } from './sample';

/** The panel of the first activity of a kind, as its container opens it; the tag is that of a festival. */
export const activitySample = (type: ActivityType, tag?: ActivityTag): Sample =>
  sample((node) => {
    const activity = ActivityHelper.getActivitysInfoByType(type, tag)[0];
    if (!activity) throw new Error(`The stand-in server has no activity of kind ${type}.`);
    node.getComponent(ActivityPanel)!.setActivityId(activity.activityId);
  });
