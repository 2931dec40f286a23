/*
 * Turns the rows for star equipment into quests with their progress and claim state. The panel
 * lists them, and the reminder count is made from the same quests, so both follow one rule.
 * Importing the module also registers the panel's prefab and the count.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { claimableFirst, hasClaimable, type TaskMap, taskClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** So many pieces of equipment with so many stars, and what they bring. */
    event_star_equip_gift: {
      id: number;
      /**
       * The key under which `taskMap` holds the progress, and what a claim sends as `taskId`.
       */
      quest_id: number;
      star: number;
      /**
       * How many pieces are needed; the progress is measured against it.
       */
      time: number;
      reward: readonly ItemAmount[];
      /** Its key is told the count, the stars, the progress and the count again. */
      text: string;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.starEquip]: { state: { taskMap: TaskMap } };
  }
}

export type StarEquipQuest = ReturnType<typeof starEquipHelper.getConfig>[number];

/** Rewards for equipment with many stars. */
export class starEquipHelper {
  static getConfig(activityId: number) {
    const { taskMap } = ActivityHelper.getActivityData(ActivityType.starEquip, activityId) ?? {};
    const quests = activityRows(activityId, 'event_star_equip_gift').map((quest) => ({
      ...quest,
      ...taskClaim(taskMap, quest.quest_id, quest.time),
    }));
    // Quests with fewer stars come first, then `claimableFirst` has the last word on the order.
    // `map` made a new array, so sorting in place leaves the table's rows as they were.
    return claimableFirst(quests.sort((a, b) => a.star - b.star));
  }

  static openStarUpRed(activityId: number): number {
    return hasClaimable(starEquipHelper.getConfig(activityId));
  }
}

activityPanel(ActivityType.starEquip, 'mainScene/prefabs/ActivityPrefab/starEquip/starEquipPrefab');
// The method is passed without its class, which works because it names `starEquipHelper` instead
// of using `this`.
countActivity(Red.StarEquip, starEquipHelper.openStarUpRed, ActivityType.starEquip);
