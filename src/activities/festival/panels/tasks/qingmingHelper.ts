import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { type BoxKinds, boxContents } from '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, stepClaim, type TaskMap } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** What the points of a festival's tasks bring; the lists have an entry for each number of points. */
    event_hero_order: {
      id: number;
      score_needed: readonly number[];
      /** An empty entry stands for the unit that the player wishes for. */
      score_reward: readonly (readonly ItemAmount[])[];
      /** The unit that the step is about, or 0. */
      available_hero: readonly number[];
      /** The units that can be wished for. */
      wish_hero: readonly number[];
      /** The price of a point; empty if they aren't sold. */
      level_cost: readonly ItemAmount[];
    };
    event_hero_quest: {
      id: number;
      quest_id: number;
      quest_num: number;
      /** The key of the description, which is told the progress and the goal. */
      text: string;
      point: number;
      /** 1 for tasks that come anew every day. */
      cycle_type: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.christmasWish]: {
      state: {
        point: number;
        /** The steps that were claimed, by their points. */
        exchangeArr: number[];
        /** The unit that the player wishes for. */
        heroId: number;
        taskMap: TaskMap;
      };
    };
  }
}

declare module '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab' {
  interface BoxKinds {
    lanternFestival: Pick<PointStep, 'score' | 'reward'>;
  }
}

boxContents.lanternFestival = ({ score, reward }: BoxKinds['lanternFestival']) => [reward, '7_activity129', score];

/** So many points, and what they bring. */
export interface PointStep extends Claim {
  score: number;
  reward: readonly ItemAmount[];
  heroId: number;
  /** It brings the unit that the player wishes for. */
  isWish: boolean;
}

export interface PointTask {
  text: string;
  num: number;
  quest_num: number;
  point: number;
  cycle_type: number;
}

const FEATURE = 188;

/** The tasks of festivals that bring points, and what the points bring. */
export class qingmingHelper {
  static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.christmasWish, activityId) ?? {};
  }

  static getConfig(activityId: number) {
    return activityRows(activityId, 'event_hero_order')[0];
  }

  static getSteps(activityId: number): PointStep[] {
    const { point = 0, exchangeArr, heroId = 0 } = qingmingHelper.getState(activityId);
    const { score_needed = [], score_reward, available_hero, wish_hero } = qingmingHelper.getConfig(activityId) ?? {};
    return score_needed.map((score, i) => {
      const reward = score_reward?.[i] ?? [];
      const isWish = reward.length === 0;
      return {
        score,
        isWish,
        reward: isWish ? [{ id: heroId || wish_hero[0], num: 1 }] : reward,
        heroId: available_hero?.[i] || heroId,
        ...stepClaim(point >= score, exchangeArr, score),
      };
    });
  }

  static getTasks(activityId: number): PointTask[] {
    const { taskMap } = qingmingHelper.getState(activityId);
    return activityRows(activityId, 'event_hero_quest').map((task) => ({
      ...task,
      num: Math.min(taskMap?.[task.quest_id]?.num ?? 0, task.quest_num),
    }));
  }

  static lanternFestivalTask(activityId: number): number {
    if (ActivityHelper.isEnded(activityId) || !UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) return 0;
    return hasClaimable(qingmingHelper.getSteps(activityId));
  }
}

activityPanel(ActivityType.christmasWish, 'mainScene/prefabs/ActivityPrefab/aniversary/anniversaryTaskPrefab', {
  panelPrefabComp: 'qingmingTaskPrefab',
});
countActivity(Red.LanternFestivalTask, qingmingHelper.lanternFestivalTask, ActivityType.christmasWish);
