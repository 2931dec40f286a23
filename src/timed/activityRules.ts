import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { type ActivityInfo, type ActivityTag, ActivityType as Type } from './activityTypes';

interface ActivityRule<T extends Type> {
  /** Without it the client doesn't take the activity in; asked when the list comes and when features unlock. */
  isOpen?(activity: ActivityInfo<T>): boolean;
  /** Whether a container lists it just now. */
  isListed?(activity: ActivityInfo<T>, tag: ActivityTag): boolean;
}

const rules = new Map<Type, ActivityRule<Type>[]>();

/**
 * Keeps activities of a kind from the player for some time, beside the feature that knows when:
 *
 *     activityRule(ActivityType.pilotgift, { isListed: () => !pilotgiftHelper.isReceiveAllByType(1) });
 */
export function activityRule<T extends Type>(type: T, rule: ActivityRule<T>): void {
  rules.set(type, [...(rules.get(type) ?? []), rule as unknown as ActivityRule<Type>]);
}

export const isOpen = (activity: ActivityInfo): boolean =>
  (rules.get(activity.type) ?? []).every((rule) => rule.isOpen?.(activity) ?? true);

export const isListed = (activity: ActivityInfo, tag: ActivityTag): boolean =>
  (rules.get(activity.type) ?? []).every((rule) => rule.isListed?.(activity, tag) ?? true);

const unlocked = (feature: number) => (): boolean => UnlockManager.getInstance().isUnlockByCfgId(feature);

activityRule(Type.openServerLvUp, { isOpen: unlocked(182) });
activityRule(Type.limitTimeRecharge, { isOpen: unlocked(183) });
activityRule(Type.monthCard, { isOpen: unlocked(151) });
activityRule(Type.buildSign, { isListed: unlocked(1014) });
activityRule(Type.level_pack_reward, { isListed: unlocked(1119) });

/** They have entrances of their own. */
for (const type of [Type.hangUpActivity, Type.guangWishBuild, Type.highBuild, Type.recharge_switch]) {
  activityRule(type, { isListed: () => false });
}

/** The exchanges of advanced players. */
const ADVANCED = [10244, 10245, 10246];
activityRule(Type.exchangeActivity, {
  isListed: ({ dataList }) => !ADVANCED.includes(dataList.bossType ?? 0) || unlocked(1204)(),
});

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The offers for new roles, up to a time in milliseconds, and how often each was taken. */
    createRoleGiftData: { endTime?: number; rewardMap?: Record<string, number> };
  }
}

activityRule(Type.rechargeOpen, {
  isListed: () => (Invoke.userData.getUserInfo().createRoleGiftData?.endTime ?? 0) > Invoke.userData.getServerTime(),
});
