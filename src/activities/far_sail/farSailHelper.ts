import { SailShop } from '@/activities/general/packs/sailShop';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { type ActivityGiftRow, activityPacks, hasFreePack } from '@/pay/activityPacks';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import type { RankRewardBand } from '@/rankings/rankList';
import { chestBonus } from '@/tasks/chestRewards';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { countActivity, recountWithItem } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, type TaskMap, taskClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    far_sail: {
      id: number;
      name: string;
      /** What a sail takes, and the mark that opens the layers of the exchange. */
      draw_cost: ItemAmount[];
      exchange_cost: ItemAmount[];
      rank_min_limit: number;
      /** What the chests of the daily tasks hold besides. */
      daily_active_reward: (readonly [taskId: number, id: number, num: number])[];
    };
    far_sail_times_reward: SailTimesRow & { id: number };
    far_sail_rank: { id: number; above: number; below: number | ''; reward: ItemAmount[] };
    far_sail_pack: ActivityGiftRow & { id: number };
    far_sail_shop: SailGoodsRow & { id: number };
    far_sail_exchange: SailGoodsRow & { id: number; layer: number; desc: string };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.farSail]: {
      state: {
        taskMap: TaskMap;
        /** All sails so far. */
        drawNum: number;
        /** The marks that the player has earned. */
        exchangeItemNum: number;
        /** How often each good and pack was bought. */
        exchangeLimitMap: Record<string, number>;
        shopLimitMap: Record<string, number>;
        buyLimitMap: Record<string, number>;
      };
    };
  }
}

export interface SailTimesRow {
  round: number;
  /** Its key in the player's progress. */
  order: number;
  need: number;
  /** 1 for the reward that a round leads to. */
  receive_type: number;
  reward: ItemAmount[];
}

export interface SailGoodsRow {
  order: number;
  item: ItemAmount[];
  costItem: ItemAmount[];
  /** 0 for any number. */
  maxExchange: number;
  discount?: string | number;
  /** The marks that the player must have earned. */
  need_cost?: number | '';
}

/** What the server is asked for. */
export const SAIL = { sail: 1, claim: 2 } as const;
const SAILS = [1, 10, 100] as const;
export type Sails = (typeof SAILS)[number];
const FEATURE = 10;

/** The far sail: journeys for bait, with rewards for their number, a ranking, and shops. */
export class farSailHelper {
  static getActivity(): ActivityInfo<ActivityType.farSail> | undefined {
    return ActivityHelper.getActivitysInfoByType(ActivityType.farSail, ActivityTag.mainEntrance)[0];
  }

  static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.farSail, activityId) ?? {};
  }

  static getConfig(activityId: number) {
    return activityRows(activityId, 'far_sail')[0];
  }

  static getSailNumConfig(activityId: number) {
    const { taskMap } = farSailHelper.getState(activityId);
    return activityRows(activityId, 'far_sail_times_reward').map((row) => ({
      ...row,
      ...taskClaim(taskMap, row.order, row.need),
    }));
  }

  static getBands(activityId: number): RankRewardBand[] {
    return activityRows(activityId, 'far_sail_rank').map(({ above, below, reward }) => ({
      min_rank: above,
      max_rank: below || 0,
      reward,
    }));
  }

  static getSailGiftConfig(activityId: number): ActivityGiftRow[] {
    return activityRows(activityId, 'far_sail_pack');
  }

  static getSailShopConfig(activityId: number): SailGoodsRow[] {
    return activityRows(activityId, 'far_sail_shop');
  }

  static getSailExchangeConfig(activityId: number) {
    return activityRows(activityId, 'far_sail_exchange');
  }

  /** How many of a good the player can still have. */
  static getLeft(activityId: number, shop: SailShop, { order, maxExchange }: SailGoodsRow): number {
    if (!maxExchange) return Number.POSITIVE_INFINITY;
    const { shopLimitMap = {}, exchangeLimitMap = {} } = farSailHelper.getState(activityId);
    return Math.max(0, maxExchange - ((shop === SailShop.goods ? shopLimitMap : exchangeLimitMap)[order] ?? 0));
  }

  /** Whether a good costs nothing and is still there. */
  static isFree(activityId: number, shop: SailShop, good: SailGoodsRow): boolean {
    const isGiven = good.maxExchange > 0 && !good.costItem[0]?.num;
    return isGiven && farSailHelper.getLeft(activityId, shop, good) > 0;
  }

  // ---- Red dots

  static shopRed(activityId: number): boolean {
    const goods = ActivityHelper.isEnded(activityId) ? [] : farSailHelper.getSailShopConfig(activityId);
    return goods.some((good) => farSailHelper.isFree(activityId, SailShop.goods, good));
  }

  static canSail(activityId: number, sails: Sails): boolean {
    const cost = farSailHelper.getConfig(activityId)?.draw_cost[0];
    const isOpen = cost !== undefined && !ActivityHelper.isEnded(activityId);
    return isOpen && Invoke.Bag.getPropertyCount(cost.id) >= cost.num * sails;
  }

  static taskRed(activityId: number): number {
    return ActivityHelper.isEnded(activityId) ? 0 : hasClaimable(farSailHelper.getSailNumConfig(activityId));
  }

  static sailRed(activityId = farSailHelper.getActivity()?.activityId): boolean {
    const { canSail, taskRed, shopRed } = farSailHelper;
    const reds = [taskRed, shopRed, hasFreePack];
    return Boolean(activityId && (canSail(activityId, 10) || reds.some((red) => red(activityId))));
  }
}

activityPacks.set(ActivityType.farSail, { packs: farSailHelper.getSailGiftConfig, red: Red.SAILGIFTFREE });

/** The city counts it without knowing the activity. */
ReminderProxy.registerCommand(Red.SAIL, farSailHelper.sailRed);
countActivity(Red.SAILTASK, farSailHelper.taskRed);
countActivity(Red.SAILGIFTFREE, hasFreePack);
const baitOf = (): number | undefined => {
  const { activityId } = farSailHelper.getActivity() ?? {};
  return activityId && farSailHelper.getConfig(activityId)?.draw_cost[0]?.id;
};
recountWithItem(Red.SAIL, baitOf);
for (const [i, red] of [Red.SAILGO, Red.SAILGO10, Red.SAILGO100].entries()) {
  countActivity(red, (activityId) => farSailHelper.canSail(activityId, SAILS[i]));
  recountWithItem(red, baitOf);
}

chestBonus((taskId) => {
  const { activityId } = farSailHelper.getActivity() ?? {};
  if (!activityId || !UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) return [];
  const bonuses = farSailHelper.getConfig(activityId)?.daily_active_reward ?? [];
  return bonuses.flatMap(([task, id, num]) => (task === taskId ? [{ id, num }] : []));
});
