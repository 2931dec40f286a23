import type { BingoTaskRow } from '@/activities/general/bingoTaskHelper';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { type ActivityGiftRow, activityPacks, hasFreePack } from '@/pay/activityPacks';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity, recountWithItem } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { claimableFirst, hasClaimable, type TaskMap, taskClaim } from '@/timed/claims';

type Reward = readonly [kind: number, id: number, num: number];

declare module '@/core/tables' {
  interface Tables {
    event_crack: {
      id: number;
      draw_cost: ItemAmount[];
      /** Seven and ten of them; the first of the outer ones is the grand prize. */
      inner_reward: Reward[];
      outer_reward: Reward[];
    };
    event_crack_pack: ActivityGiftRow & { id: number };
    event_crack_quest: BingoTaskRow & { id: number };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.decipherActivity]: {
      state: {
        /** The places whose rewards were won. */
        innerRewardMap: Record<string, number>;
        outerRewardMap: Record<string, number>;
        /** Where the latest draw stopped; -1 when the player has begun anew. */
        rewardIndex: number;
        /** 1 if it went on to the outer ring. */
        drawType: number;
        taskMap: TaskMap;
        buyLimitMap: Record<string, number>;
      };
    };
  }
}

/** What the server is asked for. */
export const DECIPHER = { draw: 1, reset: 2, claim: 4 } as const;

/** The decipher wheel: a ring of rewards, of which one place leads to a second ring with better ones. */
export class decipherActivityHelper {
  static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.decipherActivity, activityId) ?? {};
  }

  static getRewardConfig(activityId: number) {
    return activityRows(activityId, 'event_crack')[0];
  }

  static getDecipherGiftConfig(activityId: number): ActivityGiftRow[] {
    return activityRows(activityId, 'event_crack_pack');
  }

  static getTasks(activityId: number) {
    const { taskMap } = decipherActivityHelper.getState(activityId);
    const tasks = activityRows(activityId, 'event_crack_quest');
    return claimableFirst(tasks.map((row) => ({ ...row, ...taskClaim(taskMap, row.quest_id, row.quest_num) })));
  }

  static hasGrandPrize(activityId: number): boolean {
    return Boolean(decipherActivityHelper.getState(activityId).outerRewardMap?.[0]);
  }

  static canDraw(activityId: number): boolean {
    const cost = decipherActivityHelper.getRewardConfig(activityId)?.draw_cost[0];
    return (
      cost !== undefined && !ActivityHelper.isEnded(activityId) && Invoke.Bag.getPropertyCount(cost.id) >= cost.num
    );
  }

  static taskRed(activityId: number): number {
    return ActivityHelper.isEnded(activityId) ? 0 : hasClaimable(decipherActivityHelper.getTasks(activityId));
  }

  static decipherRed(activityId: number): boolean {
    const { canDraw, taskRed } = decipherActivityHelper;
    return canDraw(activityId) || taskRed(activityId) > 0 || hasFreePack(activityId) > 0;
  }
}

activityPanel(
  ActivityType.decipherActivity,
  'mainScene/prefabs/ActivityPrefab/decipherActivity/decipherActivityPrefab',
);
activityPacks.set(ActivityType.decipherActivity, {
  packs: decipherActivityHelper.getDecipherGiftConfig,
  red: Red.DECIPHERGIFT,
});
countActivity(Red.DECIPHER, decipherActivityHelper.decipherRed, ActivityType.decipherActivity);
countActivity(Red.DECIPHEROPEN, decipherActivityHelper.canDraw);
countActivity(Red.DECIPHERTASK, decipherActivityHelper.taskRed);
countActivity(Red.DECIPHERGIFT, hasFreePack);

const costItem = (): number | undefined => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.decipherActivity) ?? {};
  return activityId && decipherActivityHelper.getRewardConfig(activityId)?.draw_cost[0]?.id;
};
recountWithItem(Red.DECIPHER, costItem);
recountWithItem(Red.DECIPHEROPEN, costItem);
