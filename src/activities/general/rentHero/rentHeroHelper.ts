import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { rentHeroData } from '@/units/data/rentHeroData';

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** Until when the player may try the unit, once it is lent. */
    [ActivityType.rentHero]: { state: { timeOut: number } };
  }
}

const FEATURE = 10;

/** The units that players may try for some time. */
export class rentHeroHelper {
  /** Those that the player can still begin or go on with. */
  static getTrials(): ActivityInfo<ActivityType.rentHero>[] {
    return ActivityHelper.getActivitysInfoByType(ActivityType.rentHero).filter(({ activityId }) => {
      const { timeOut } = ActivityHelper.getActivityData(ActivityType.rentHero, activityId) ?? {};
      return !timeOut || !rentHeroData.isOver({ c_try_endTime: timeOut });
    });
  }

  static rentHeroRed(activityId: number): number {
    const isThere = ActivityHelper.getActivityInfoByType(ActivityType.rentHero) !== undefined;
    return Number(isThere && !ActivityHelper.getActivityData(ActivityType.rentHero, activityId)?.timeOut);
  }
}

ReminderProxy.registerCommand(Red.RentHero, (activityId: number) =>
  UnlockManager.getInstance().isUnlockByCfgId(FEATURE) ? rentHeroHelper.rentHeroRed(activityId) : 0,
);
