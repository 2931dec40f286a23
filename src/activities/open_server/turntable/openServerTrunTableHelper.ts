import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity, recountWithItem } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';

declare module '@/core/tables' {
  interface Tables {
    /** What each draw costs, one after the other; a count of 0 is free. */
    eventOpenItemDrawConfig: { id: number; draw_cost_item: ItemAmount[] };
    eventOpenItemDraw: {
      id: number;
      round: number;
      reward_id: number;
      pool_item: ItemAmount[];
      /** How often it can be won. */
      pool_limit: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.openServerTrunTable]: {
      /** The present round, all draws so far, and how often each prize was won. */
      state: { round: number; count: number; rewardMap: Record<string, number> };
    };
  }
}

export interface TurntableCellData {
  item: ItemAmount;
  reward_id: number;
  /** How often it can still be won. */
  left: number;
}

/** The wheel of a new server: its prizes come in rounds, and each draw costs more than the last. */
export class openServerTrunTableHelper {
  static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.openServerTrunTable, activityId) ?? {};
  }

  /** Those of the present round; none once all rounds are over. */
  static getPrizes(activityId: number): TurntableCellData[] {
    const { round = 1, rewardMap = {} } = openServerTrunTableHelper.getState(activityId);
    return activityRows(activityId, 'eventOpenItemDraw')
      .filter((row) => row.round === round)
      .map(({ reward_id, pool_item, pool_limit }) => ({
        item: pool_item[0],
        reward_id,
        left: Math.max(0, pool_limit - (rewardMap[reward_id] ?? 0)),
      }));
  }

  static getCosts(activityId: number): readonly ItemAmount[] {
    return activityRows(activityId, 'eventOpenItemDrawConfig')[0]?.draw_cost_item ?? [];
  }

  /** Of the next draw, if there is one. */
  static getCost(activityId: number): ItemAmount | undefined {
    const { count = 0 } = openServerTrunTableHelper.getState(activityId);
    const isOver = openServerTrunTableHelper.getPrizes(activityId).length === 0;
    return isOver ? undefined : openServerTrunTableHelper.getCosts(activityId)[count];
  }

  /** Whether the player can pay the next draw. */
  static getItem1Red(activityId: number): boolean {
    const cost = openServerTrunTableHelper.getCost(activityId);
    return cost !== undefined && Invoke.Bag.getPropertyCount(cost.id) >= cost.num;
  }
}

activityPanel(
  ActivityType.openServerTrunTable,
  'mainScene/prefabs/ActivityPrefab/openServerTrunTable/openServerTrunTablePrefab',
);
countActivity(Red.OpenServerTrunTable, openServerTrunTableHelper.getItem1Red, ActivityType.openServerTrunTable);
recountWithItem(Red.OpenServerTrunTable, () => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.openServerTrunTable) ?? {};
  return activityId && openServerTrunTableHelper.getCosts(activityId)[0]?.id;
});
