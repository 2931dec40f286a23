/*
 * Finds the sevenActivity with the tag of the main entrance and lends its reminder count to the
 * PreviewHero dot, for which the command is registered as the module loads.
 */
import { sevenActivityHelper } from '@/activities/general/sevenActivity/sevenActivityHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';

const FEATURE = 10;

/** The sign-in that leads to a unit, with an entrance of its own. */
export class previewHelper {
  static getActivity(): ActivityInfo<ActivityType.sevenActivity> | undefined {
    return ActivityHelper.getActivitysInfoByType(ActivityType.sevenActivity, ActivityTag.mainEntrance)[0];
  }

  static previewHeroRed(): number {
    // Without such an activity the id is undefined, and the count is 0, just as it is while the
    // feature is locked.
    const { activityId } = previewHelper.getActivity() ?? {};
    const isOpen = UnlockManager.getInstance().isUnlockByCfgId(FEATURE);
    return activityId && isOpen ? sevenActivityHelper.sevenActivityRed(activityId) : 0;
  }
}

ReminderProxy.registerCommand(Red.PreviewHero, previewHelper.previewHeroRed);
