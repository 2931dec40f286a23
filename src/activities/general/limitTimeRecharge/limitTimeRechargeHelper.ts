import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRule } from '@/timed/activityRules';
import { hasClaimable } from '@/timed/claims';
import { limitTimeDayRechargeData } from './limitTimeDayRechargeData';
import { limitTimeRechargeData } from './limitTimeRechargeData';

/** This look has no end of its own: it goes with its last reward. */
const UNTIL_CLAIMED = 2;

/** When the rewards for payments call the player. */
export class limitTimeRechargeHelper {
  static limitTimeRechargeRed(activityId: number): number {
    return ActivityHelper.isEnded(activityId) ? 0 : hasClaimable(limitTimeRechargeData.getConfig(activityId));
  }

  static limitTimeDayRechargeRed(activityId: number): number {
    return ActivityHelper.isEnded(activityId) ? 0 : hasClaimable(limitTimeDayRechargeData.getConfig(activityId));
  }

  /** Whether it still goes on, whatever its name says: there is something left to claim. */
  static isEnd(activityId: number): boolean {
    return limitTimeRechargeData.getConfig(activityId).some(({ isReceived }) => !isReceived);
  }
}

const at = (panel: string): string => `mainScene/prefabs/ActivityPrefab/limitTimeRecharge/${panel}`;

activityPanel(ActivityType.limitTimeRecharge, at('limitTimeRechargePrefab'));
activityPanel(ActivityType.accumulateRecharge, at('limitTimeDayRechargePrefab'));
activityRule(ActivityType.limitTimeRecharge, {
  isListed: ({ styleType, activityId }) => styleType !== UNTIL_CLAIMED || limitTimeRechargeHelper.isEnd(activityId),
});
countActivity(Red.LimitTimeRecharge, limitTimeRechargeHelper.limitTimeRechargeRed, ActivityType.limitTimeRecharge);
countActivity(
  Red.LimitTimeDayRecharge,
  limitTimeRechargeHelper.limitTimeDayRechargeRed,
  ActivityType.accumulateRecharge,
);
