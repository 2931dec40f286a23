import { Invoke } from '@/core/services';
import { ActivityType } from '../framework/ActivityHelper';
import { activityRule } from '../framework/activityRules';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The days that a new player has signed, by their numbers. */
    openServerSignData: Record<string, object>;
  }
}

/** The sign-in of a player's first days. */
export class openServerSignHelper {
  /** Until every day is signed. */
  static isOpen(): boolean {
    const signed = Object.keys(Invoke.userData.getUserInfo().openServerSignData ?? {}).length;
    return signed < (Invoke.Config.get('serverSignGift')?.size() ?? 0);
  }
}

activityRule(ActivityType.openServerSign, { isOpen: openServerSignHelper.isOpen });
