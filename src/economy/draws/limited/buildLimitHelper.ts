import { Invoke } from '@/core/services';
import { diamondDrawsLeft, isCapped, packsOf, poolOf, poolState } from '@/economy/draws/activity/activityPool';
import { hasFreePack } from '@/pay/activityPacks';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper } from '@/timed/ActivityHelper';
import '@/economy/draws/buildHelper';

/** The rules of the pools that favour one unit for a while. */
export class buildLimitHelper {
  static readonly getSummonId = ActivityHelper.getActivitySum;
  static readonly isLimitDiamondBuild = isCapped;
  static readonly getTodayDiamondBuildLeaveTimes = diamondDrawsLeft;
  static readonly getGiftConfig = packsOf;
  static readonly giftFreeRed = hasFreePack;

  /** The unit that the current pool favours; null while none is announced. */
  static getBuildUpHeroId(): number | null {
    const activity = ActivityHelper.getLimitBuildActivity();
    return activity ? unitOnShow(activity.activityId) : null;
  }

  /** Whether the pool has a free draw just now. */
  static isFree(activityId: number): boolean {
    const delay = Number(poolOf(activityId)?.summon_freedelay ?? 0);
    const { freeTime = 0 } = poolState(activityId);
    return delay > 0 && Invoke.userData.getServerTime() >= freeTime + delay * 1000;
  }
}

/** What a pool is about, once the player may know. */
export function unitOnShow(activityId: number): number | null {
  const { system_open, hero_show } = poolOf(activityId) ?? {};
  if (!hero_show || (system_open && !UnlockManager.getInstance().isUnlockByCfgId(Number(system_open)))) return null;
  return hero_show;
}
