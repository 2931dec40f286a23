/*
 * Turns the point goals of the virtual drill into tasks with claim flags, in the shape that the
 * combat ranking's panel takes. The red dot counts over the same tasks. Loading the module
 * registers the dot's count, links the dot to the activity and names the panel's prefab.
 */
import type { RankTask } from '@/activities/general/combatRank/combatRankHelper';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { RowOf } from '@/core/tables';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { RankRewardBand } from '@/rankings/rankList';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, type TaskMap, taskClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** Points to reach, `power`. */
    event_vd_rank_reward: { id: number; order: number; power: number; reward: ItemAmount[] };
    event_vd_rank: RankRewardBand & { id: number };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.virtualRanking]: { state: { taskMap: TaskMap } };
  }
}

/** The ranking by points of the virtual drill, with tasks for points. */
export class virtualRankHelper {
  static getTaskConfig(activityId: number): RowOf<'event_vd_rank_reward'>[] {
    return activityRows(activityId, 'event_vd_rank_reward');
  }

  static getTasks(activityId: number): RankTask[] {
    const { taskMap } = ActivityHelper.getActivityData(ActivityType.virtualRanking, activityId) ?? {};
    // `power` becomes `need`, the name that `RankTask` uses. It serves as the goal and as the
    // number in the text: a row with 500 gives a task for 500 points that also says 500.
    return virtualRankHelper.getTaskConfig(activityId).map(({ order, power: need, reward }) => {
      return { order, need, reward, ...taskClaim(taskMap, order, need), text: '11_activity164', params: [need] };
    });
  }

  /**
   * No activity, no dot: an id of 0 gives 0 without a look at the tables. It calls the class by
   * name and not `this`, so it can be handed over as a bare function below.
   */
  static getTask(activityId: number): number {
    return activityId ? hasClaimable(virtualRankHelper.getTasks(activityId)) : 0;
  }
}

ReminderProxy.registerCommand(Red.VIRTUALRANK, virtualRankHelper.getTask);
activityReds[ActivityType.virtualRanking] = Red.VIRTUALRANK;
activityPanel(ActivityType.virtualRanking, 'mainScene/prefabs/ActivityPrefab/virtualRank/virtualRankPrefab');
