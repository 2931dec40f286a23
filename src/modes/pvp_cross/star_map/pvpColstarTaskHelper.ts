import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import '@/tasks/taskData';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { pvpColstarData } from './pvpColstarData';

declare module '@/core/tables' {
  interface Tables {
    /** The tasks of the star-map war, stage by stage. */
    colstarsulgTask: { group: number; goal_id: number };
    /** "colstar_sulg_reward": the task above all stages. */
    colstarsulgReward: { id: string; value: readonly number[] };
  }
}

const tasks = () => Invoke.Config.getRowInfos('colstarsulgTask');
const isReceived = (id: number): boolean => Invoke.taskData.isReceiveByTaskId(id);
const isWaiting = (id: number): boolean => Invoke.taskData.isEnableReceiveByTaskId(id);

/** The tasks of the star-map war: stages that follow each other, and a big reward above them. */
@ofPlayer
export class pvpColstarTaskHelper {
  private static group?: number;

  static registerReminder(): void {
    const ifOpen = (count: () => number) => () => (pvpColstarData.isOpen() ? count() : 0);
    ReminderProxy.registerCommand(Red.pvpColstarTask, ifOpen(pvpColstarTaskHelper.getTaskRed));
    ReminderProxy.registerCommand(Red.pvpColstarTaskBig, ifOpen(pvpColstarTaskHelper.getTaskBigRed));
    EventManager.Event.on(Event.notify_updateTaskProgress, () => {
      if (!pvpColstarData.isOpen()) return;
      ReminderProxy.changeValue(Red.pvpColstarTask);
      ReminderProxy.changeValue(Red.pvpColstarTaskBig);
    });
    EventManager.Event.on(Event.pvpColstarClearData, () => pvpColstarTaskHelper.setGroup(undefined));
  }

  /** The stage at which the player is; none until somebody has asked for it. */
  static getGroup = (): number | undefined => pvpColstarTaskHelper.group;

  static setGroup(group: number | undefined): void {
    pvpColstarTaskHelper.group = group;
  }

  /** Goes on to the first stage that has rewards left, or to the last one. */
  static updateGroup(): void {
    const all = tasks();
    pvpColstarTaskHelper.group = (all.find(({ goal_id }) => !isReceived(goal_id)) ?? all.at(-1))?.group;
  }

  /** From the first to the last. */
  static getStages = (): number[] => [...new Set(tasks().map(({ group }) => group))];

  static getTasks = (stage: number | undefined): number[] =>
    tasks().flatMap(({ group, goal_id }) => (group === stage ? goal_id : []));

  static isStageDone = (stage: number): boolean => pvpColstarTaskHelper.getTasks(stage).every(isReceived);

  static getBigTask = (): number =>
    Invoke.Config.getRowAttr('colstarsulgReward', 'id', 'colstar_sulg_reward', 'value')?.[0] ?? 0;

  static getTaskRed(): number {
    if (pvpColstarTaskHelper.group === undefined) pvpColstarTaskHelper.updateGroup();
    const isAnyWaiting = pvpColstarTaskHelper.getTasks(pvpColstarTaskHelper.group).some(isWaiting);
    return isAnyWaiting ? 1 : pvpColstarTaskHelper.getTaskBigRed();
  }

  static getTaskBigRed = (): number => Number(isWaiting(pvpColstarTaskHelper.getBigTask()));
}

pvpColstarTaskHelper.registerReminder();
