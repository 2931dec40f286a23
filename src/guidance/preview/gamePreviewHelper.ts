import '@/core/ConfigManager';
import '@/tasks/taskData';
import { sortBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

declare module '@/core/tables' {
  interface Tables {
    /** Features that the player works towards. */
    system_preview: PreviewRow;
  }
}

interface PreviewRow {
  id: number;
  /** The tab, 1 or 2, and the order in it. */
  type: number;
  sort: number;
  /** The tasks that lead there. */
  task: readonly number[];
  /** The task with the reward for all of them. */
  task_reward: number;
  /** The picture's name in mainScene/img/city, and the text keys. */
  icon: string;
  name: string;
  text: string;
}

export interface PreviewEntry extends PreviewRow {
  /** The height of the row while it is closed and while it shows its tasks. */
  itemH: number;
  itemOpenH: number;
}

const CLOSED = 172;
const TASK = 90;

/** The features that are coming up for the player. */
export class gamePreviewHelper {
  /** One tab's features: first those whose reward waits, last those whose reward was taken. */
  static getList(type: number): PreviewEntry[] {
    const { taskData } = Invoke;
    const entries = rowsOf(type).map((row) => ({ ...row, itemH: CLOSED, itemOpenH: CLOSED + TASK * row.task.length }));
    return sortBy(entries, [
      ({ task_reward }) => !taskData.isEnableReceiveByTaskId(task_reward),
      ({ task_reward }) => taskData.isReceiveByTaskId(task_reward),
      'sort',
    ]);
  }

  /** How many rewards wait in a tab, or in both. */
  static getRewardCount(type?: number): number {
    return rowsOf(type).filter(({ task_reward }) => Invoke.taskData.isEnableReceiveByTaskId(task_reward)).length;
  }
}

function rowsOf(type?: number): PreviewRow[] {
  const rows: PreviewRow[] = [];
  Invoke.Config.forEachTable('system_preview', (row) => {
    if (!type || row.getValFromColName('type') === type) rows.push(row.getInfo());
  });
  return rows;
}

ReminderProxy.registerCommand(Red.gamePreviewTask, gamePreviewHelper.getRewardCount);
Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, () => ReminderProxy.changeValue(Red.gamePreviewTask));
