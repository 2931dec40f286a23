import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { countActivity } from '@/timed/activityDots';
import { hasClaimable, type TaskMap, taskClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    eventBingoPuzzle: {
      id: number;
      /** What it takes to open a field. */
      cost: ItemAmount[];
      /** Its tasks. */
      task_group: number[];
      /** What the fields hold, row by row, and what full lines bring: first the rows, then the columns. */
      field_reward: ItemAmount[];
      line_reward: ItemAmount[];
    };
    eventBingoPuzzleTask: BingoTaskRow;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** `fields` are those that were opened. */
    [ActivityType.bingo]: { state: { taskMap: TaskMap; fields: number[] } };
  }
}

export interface BingoTaskRow {
  quest_id: number;
  quest_type: number;
  quest_num: number;
  reward: ItemAmount[];
  /** The key of the description, which is told the progress and the goal. */
  text: string;
  /** 1 for tasks that come anew. */
  cycle_type: number;
  /** Where it can be done, if that isn't empty. */
  target_ui?: number | '';
}

export type BingoTask = ReturnType<typeof bingoTaskHelper.getTasks>[number];

/** The tasks by which players get on with a bingo. */
export class bingoTaskHelper {
  static getTasks(activityId: number) {
    const { taskMap } = ActivityHelper.getActivityData(ActivityType.bingo, activityId) ?? {};
    const sum = ActivityHelper.getActivitySum(activityId);
    const group = (sum && Invoke.Config.getRowAttr('eventBingoPuzzle', 'id', sum, 'task_group')) || [];
    return group.flatMap((id) => {
      const row = Invoke.Config.getRowInfo('eventBingoPuzzleTask', 'quest_id', id, true);
      return row ? [{ ...row, ...taskClaim(taskMap, id, row.quest_num) }] : [];
    });
  }
}

countActivity(
  Red.ChristmasBingo,
  (activityId) => hasClaimable(bingoTaskHelper.getTasks(activityId)),
  ActivityType.bingo,
);
