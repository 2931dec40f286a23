import { Invoke } from '@/core/services';
import type { DrawActivityState } from '@/economy/draws/buildHelper';
import { costOf } from '@/economy/draws/drawPrice';
import type { DrawCostInfo, SummonRow } from '@/economy/draws/drawTypes';
import type { ActivityGiftRow } from '@/pay/activityPacks';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';

/*
 * The rules that all draw pools share that run as an activity.
 */

declare module '@/core/tables' {
  interface Tables {
    /** The packs that a pool offers while it runs. */
    event_summon_pack: SummonPack & { id: number };
  }
}

export interface SummonPack extends ActivityGiftRow {
  refresh: number | string;
}

/** The activity's row in the table of pools. */
export function poolOf(activityId: number): SummonRow | null {
  const id = ActivityHelper.getActivitySum(activityId);
  return id ? Invoke.Config.getRowInfo('summon', 'id', id, true) : null;
}

/** Empty until the player has done something there. */
export function poolState(activityId: number): Partial<DrawActivityState> {
  const { type = ActivityType.limitBuild } = ActivityHelper.getActivityInfoById(activityId) ?? {};
  return ActivityHelper.getActivityData(type as ActivityType.limitBuild, activityId) ?? {};
}

const limitOf = (activityId: number): number => Number(poolOf(activityId)?.costdiamond_limit ?? 0);

/** Whether the pool limits the diamond draws of a day. */
export const isCapped = (activityId: number): boolean => limitOf(activityId) > 0;

export const diamondDrawsLeft = (activityId: number): number =>
  Math.max(0, limitOf(activityId) - (poolState(activityId).diamondCount ?? 0));

export const poolCost = (pool: SummonRow, activityId: number, more?: Partial<DrawCostInfo>): DrawCostInfo =>
  costOf(pool.id, {
    activityId,
    cbIsLimitDiamond: () => isCapped(activityId),
    cbLeaveLimitDiamondTimes: () => diamondDrawsLeft(activityId),
    ...more,
  });

export function packsOf(activityId: number): SummonPack[] {
  const id = ActivityHelper.getActivitySum(activityId);
  if (!id) return [];
  return Invoke.Config.getRowInfos('event_summon_pack', 'id', id).map(({ id: _, ...pack }) => pack);
}
