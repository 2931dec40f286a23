import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** Until when the player may try the unit, once it is lent. */
    [ActivityType.rentHero]: { state: { timeOut: number } };
  }
}

const FEATURE = 10;

/** The units that players may try for some time. */
export class rentHeroHelper {
  static rentHeroRed(activityId: number): number {
    const isThere = ActivityHelper.getActivityInfoByType(ActivityType.rentHero) !== undefined;
    return Number(isThere && !ActivityHelper.getActivityData(ActivityType.rentHero, activityId)?.timeOut);
  }
}

ReminderProxy.registerCommand(Red.RentHero, (activityId: number) =>
  UnlockManager.getInstance().isUnlockByCfgId(FEATURE) ? rentHeroHelper.rentHeroRed(activityId) : 0,
);
