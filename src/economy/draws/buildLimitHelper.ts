import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { Invoke } from '@/core/services';
import { offerOf } from '@/economy/pay/GiftBuy';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { UnlockManager } from '@/player/UnlockManager';
import './buildHelper';
import type { SummonRow } from './drawTypes';

declare module '@/core/tables' {
  interface Tables {
    /** The packs that a pool offers while it runs. */
    event_summon_pack: SummonPack & { id: number };
  }
}

export interface SummonPack {
  /** Set for packs that are sold for diamonds, at `dia_cost`; the others for money. */
  pay_type: number | string;
  payid: number;
  dia_cost: readonly ItemAmount[];
  reward: readonly ItemAmount[];
  /** Its key in the player's purchases. */
  order: number;
  refresh: number | string;
  limit_buy: number;
  name: string;
}

/** The rules of the pools that favour one unit for a while. */
export class buildLimitHelper {
  static getSummonId(activityId: number): number | undefined {
    return ActivityHelper.getActivitySum(activityId);
  }

  /** The activity's row in the table of pools. */
  static getSummon(activityId: number): SummonRow | null {
    const id = buildLimitHelper.getSummonId(activityId);
    return id ? Invoke.Config.getRowInfo('summon', 'id', id, true) : null;
  }

  static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.limitBuild, activityId) ?? {};
  }

  /** The unit that the current pool favours; null while none is announced. */
  static getBuildUpHeroId(): number | null {
    const activity = ActivityHelper.getLimitBuildActivity();
    const summon = activity && buildLimitHelper.getSummon(activity.activityId);
    if (!summon?.hero_show) return null;
    const { system_open, hero_show } = summon;
    if (system_open && !UnlockManager.getInstance().isUnlockByCfgId(Number(system_open))) return null;
    return hero_show;
  }

  static isLimitDiamondBuild(activityId: number): boolean {
    return Number(buildLimitHelper.getSummon(activityId)?.costdiamond_limit ?? 0) > 0;
  }

  static getTodayDiamondBuildLeaveTimes(activityId: number): number {
    const limit = Number(buildLimitHelper.getSummon(activityId)?.costdiamond_limit ?? 0);
    return Math.max(0, limit - (buildLimitHelper.getState(activityId).diamondCount ?? 0));
  }

  /** Whether the pool has a free draw just now. */
  static isFree(activityId: number): boolean {
    const delay = Number(buildLimitHelper.getSummon(activityId)?.summon_freedelay ?? 0);
    const { freeTime = 0 } = buildLimitHelper.getState(activityId);
    return delay > 0 && Invoke.userData.getServerTime() >= freeTime + delay * 1000;
  }

  static getGiftConfig(activityId: number): SummonPack[] {
    const id = buildLimitHelper.getSummonId(activityId);
    if (!id) return [];
    return Invoke.Config.getRowInfos('event_summon_pack', 'id', id).map(({ id: _, ...pack }) => pack);
  }

  /** Whether a pack costs nothing and can still be taken. */
  static giftFreeRed(activityId: number): number {
    if (ActivityHelper.isEnded(activityId)) return 0;
    const { buyLimitMap = {} } = buildLimitHelper.getState(activityId);
    const isFree = ({ pay_type, dia_cost, payid }: SummonPack) =>
      (pay_type ? dia_cost[0]?.num : offerOf(payid).price) === 0;
    const packs = buildLimitHelper.getGiftConfig(activityId);
    return Number(packs.some((pack) => pack.limit_buy > (buyLimitMap[pack.order] ?? 0) && isFree(pack)));
  }
}
