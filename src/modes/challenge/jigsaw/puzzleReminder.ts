/*
 * Decides which jigsaw red dots are lit, from the activity state that puzzleHelper reads and the
 * task table. Importing it registers the checks and then a listener on the user's activityData,
 * which calls changeRed when a jigsaw entry is among the changes. puzzleClaim tells whether a task
 * is claimable or claimed, and hasTask builds on it.
 */
import { Invoke } from '@/core/services';
import { HOUR } from '@/core/TimeTool';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { countActivity } from '@/timed/activityDots';
import type { PuzzleTaskRow } from './puzzleCfgMgr';
import { puzzleHelper } from './puzzleHelper';

interface Picture {
  activityId: number;
  puzzleIndex: number;
}

/** What can be claimed, or was. */
export function puzzleClaim(activityId: number, { id, quest_type, value }: PuzzleTaskRow) {
  // Time tasks are judged by the picture's best time: a value of 60 is met by 59500 ms, since the
  // limit is 60 * 1000.
  if (quest_type === 0) {
    const isReceived = puzzleHelper.isReceiveTask(activityId, id);
    return { isAchieve: puzzleHelper.isEnableReceiveTask(activityId, id), isReceived };
  }
  const { progress = 0, isReceive = false } = puzzleHelper.getState(activityId).taskMap?.[id] ?? {};
  // With a value of 5, progress 5 is claimable until isReceive is set; progress 4 is neither
  // claimable nor claimed.
  return { isAchieve: progress >= value && !isReceive, isReceived: progress >= value && isReceive };
}

/** The red dots of jigsaws: attempts that are left, and rewards that can be claimed. */
export class puzzleReminder {
  static registerReminder(): void {
    countActivity(
      Red.puzzle,
      (activityId) =>
        puzzleHelper
          .getGroupsByActivityId(activityId)
          .some(
            (_, puzzleIndex) =>
              puzzleHelper.getLeaveTimes(activityId, puzzleIndex) || hasTask({ activityId, puzzleIndex }),
          ),
      ActivityType.puzzle,
    );
    ReminderProxy.registerCommand(Red.puzzleByIndex, hasTask);
    ReminderProxy.registerCommand(Red.puzzleTaskByIndex, hasTask);
    ReminderProxy.registerCommand(Red.puzzleTimesByIndex, hasTimes);
  }

  static changeRed(): void {
    for (const red of [Red.puzzle, Red.puzzleByIndex, Red.puzzleTaskByIndex, Red.puzzleTimesByIndex]) {
      ReminderProxy.changeValue(red);
    }
  }
}

/**
 * Answers 1 or 0; called without arguments, or for a position with no task group, it gives 0.
 */
function hasTask({ activityId, puzzleIndex }: Partial<Picture> = {}): number {
  if (!activityId || ActivityHelper.isEnded(activityId)) return 0;
  const group = puzzleHelper.getTaskGroupsByActivityId(activityId)[puzzleIndex!];
  if (!group) return 0;
  const tasks = Invoke.Config.getRowInfos('PuzzleTask', 'group', group);
  return Number(tasks.some((task) => puzzleClaim(activityId, task).isAchieve));
}

function hasTimes({ activityId, puzzleIndex }: Partial<Picture> = {}): number {
  if (!activityId || ActivityHelper.isEnded(activityId, HOUR)) return 0;
  return Number(puzzleHelper.getLeaveTimes(activityId, puzzleIndex!) > 0);
}

puzzleReminder.registerReminder();
onUserChange(puzzleReminder, ['activityData'], ({ activityData }) => {
  // The dash ends the type, so that a type 5 would not answer to a key such as 53-1.
  if (Object.keys(activityData ?? {}).some((key) => key.startsWith(`${ActivityType.puzzle}-`)))
    puzzleReminder.changeRed();
});
