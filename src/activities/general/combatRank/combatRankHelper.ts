/*
 * Keeps how many units have the combat that each task asks for, and derives from these counts and
 * the claimed mark what a task shows. The counts come with the login data and later by
 * on_activity_541_change, and both go through mergeBagData. A push then also refreshes the
 * reminder and the drawings. This wiring is done by the statements at the end, so importing the
 * module is enough to set it up.
 */
import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { noteUse, tellDrawings } from '@/core/followCounts';
import type { RowOf } from '@/core/tables';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { RankRewardBand } from '@/rankings/rankList';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable } from '@/timed/claims';

interface CombatCounts {
  /** By the tasks' `order`: how many units have the combat that it asks for. */
  combatRankCountMap: Record<number, number>;
}

declare module '@/core/tables' {
  interface Tables {
    /** So many units, `num`, of so much combat each. */
    event_rank_power_reward: { id: number; order: number; num: number; power: number; reward: ItemAmount[] };
    event_rank_power: RankRewardBand & { id: number };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    activity541Data: Partial<CombatCounts>;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The highest combat whose reward was claimed. */
    [ActivityType.combatRank]: { state: { receiveCombat: number } };
  }
}

/** What the list of tasks shows of one. */
export interface RankTask extends Claim {
  order: number;
  num: number;
  need: number;
  reward: readonly ItemAmount[];
  text: string;
  params: number[];
}

type CombatTask = RowOf<'event_rank_power_reward'>;

/** The ranking by combat, with tasks for strong units. */
@ofPlayer
export class combatRankHelper {
  private static activity541Data: CombatCounts = { combatRankCountMap: {} };

  /**
   * The push leaves isChange at true, as it brings only a part of the counts.
   */
  static mergeBagData(told: Partial<CombatCounts>, isChange = true): void {
    takeData(combatRankHelper.activity541Data, told, isChange, { combatRankCountMap: {} });
  }

  static getActivity541Data(): CombatCounts {
    return combatRankHelper.activity541Data;
  }

  static getTaskConfig(activityId: number): CombatTask[] {
    return activityRows(activityId, 'event_rank_power_reward');
  }

  static getTasks(activityId: number): RankTask[] {
    // The name has to match the one given to tellDrawings below, which is how drawings made from
    // these tasks learn of new counts.
    noteUse('activity541Data');
    const { receiveCombat = 0 } = ActivityHelper.getActivityData(ActivityType.combatRank, activityId) ?? {};
    return combatRankHelper.getTaskConfig(activityId).map(({ order, num: need, power, reward }) => {
      // A task that the map doesn't mention has no units yet.
      const count = combatRankHelper.activity541Data.combatRankCountMap[order] ?? 0;
      // The mark alone isn't enough, the units must be there too. Take a task for 3 units of 5000:
      // with 4 units and a mark of 5000 it is received, with 4 units and a mark of 4000 it can be
      // claimed, and with 2 units it is neither and shows 2 of 3.
      const isReceived = count >= need && power <= receiveCombat;
      const isAchieve = count >= need && !isReceived;
      // The text gets its values by position: units needed, combat of each, units counted, units
      // needed again. The count here is the full one, while num stops at need.
      const params = [need, power, count, need];
      return { order, num: Math.min(count, need), need, reward, isAchieve, isReceived, text: '11_activity55', params };
    });
  }

  static getTask(activityId: number): number {
    return activityId ? hasClaimable(combatRankHelper.getTasks(activityId)) : 0;
  }
}

// mergeBagData and getTask are handed over without their class, so they name combatRankHelper
// instead of using this.
onLoginData('activity541Data', combatRankHelper.mergeBagData);
connectorHelper.on('on_activity_541_change', (delta: Partial<CombatCounts>) => {
  // The merge has to come first, since the reminder and the drawings read the counts it changes.
  combatRankHelper.mergeBagData(delta);
  ReminderProxy.changeValue(Red.combatRankTask);
  tellDrawings(['activity541Data']);
});
ReminderProxy.registerCommand(Red.combatRankTask, combatRankHelper.getTask);
activityReds[ActivityType.combatRank] = Red.combatRankTask;
activityPanel(ActivityType.combatRank, 'mainScene/prefabs/ActivityPrefab/combatRank/combatRankPrefab');
