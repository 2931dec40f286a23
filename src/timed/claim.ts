import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper } from './ActivityHelper';
import { type ActivityReply, sendMsg, showRewards } from './activityRequests';

/**
 * Claims something in an activity, or buys it, and shows what it gives. By then the player's state has changed, and
 * the activity's panel has drawn it.
 *
 *     claim(activityId, { id: day.id }, () => this.updateUI());
 */
export function claim<T = object>(
  activityId: number,
  args: object,
  then?: (reply: ActivityReply<T>) => void,
  failed?: () => void,
): void {
  const activity = ActivityHelper.getActivityInfoById(activityId);
  if (!activity) return;
  const claimed = (reply: ActivityReply<T>): void => {
    showRewards(reply.result);
    const red = ActivityHelper.getReminderTypeByActivityType(activity.type);
    if (red !== null) ReminderProxy.changeValue(red);
    then?.(reply);
  };
  sendMsg<T>(activity.type, { activityId, ...args }, claimed, failed);
}
