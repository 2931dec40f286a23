import { sum } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Tables } from '@/core/tables';
import { ask, askOr } from '@/net/ask';
import { ofPlayer, onBagData } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { taskOrder } from '@/tasks/TaskRow';
import type { TaskRecord } from '@/tasks/taskData';
import type { ExperimentTypeRow } from './researchTables';

declare module '@/player/userInfo' {
  interface UserInfo {
    experimentData: ExperimentRecord;
  }
}

/** What the server keeps of a player's research. */
export interface ExperimentRecord {
  /** The plots that are open, with the experiment that runs there or is done; type 0 for none. */
  slotMap?: Record<string, { type: number; finishTime: number }>;
  /** How many experiments of each type were completed. */
  typeCountMap?: Record<string, number>;
}

export enum SlotStatus {
  locked = -1,
  /** The player can open it now. */
  opening,
  ready,
  running,
  done,
}

/** A plot of the map. */
export interface ReserchSlot {
  id: number;
  status: SlotStatus;
  /** The experiment there. */
  type: number;
  finishTime: number;
}

export interface ExperimentTypeInfo extends Omit<ExperimentTypeRow, 'id' | 'level'> {
  /** True as long as it is locked. */
  unlock: boolean;
  experiment_type: number;
}

export interface ReserchTaskInfo {
  taskId: number;
  line: Tables['task'];
  progress: number;
  totalProgress: number;
  /** 1 when the reward can be taken. */
  order: number;
}

type Gains = { itemArr: ItemAmount[] };

const ROUTES = 'game.experimentHandler.';
const record = (): ExperimentRecord => Invoke.userData.getUserInfo().experimentData ?? {};
const playerLevel = (): number => Invoke.userData.getUserInfo().level ?? 0;

function slots(): ReserchSlot[] {
  const { slotMap = {} } = record();
  const now = Invoke.userData.getServerTime();
  return Invoke.Config.getRowInfos('experiment_slot').map(({ id, level }) => {
    const { type = 0, finishTime = 0 } = slotMap[id] ?? {};
    const status = !slotMap[id]
      ? playerLevel() < level
        ? SlotStatus.locked
        : SlotStatus.opening
      : !type
        ? SlotStatus.ready
        : finishTime > now
          ? SlotStatus.running
          : SlotStatus.done;
    return { id, status, type, finishTime };
  });
}

/** The research: experiments on the plots of a map. The player's record has changed when a request calls back. */
@ofPlayer
export class reserchHelper {
  private static isEntered = false;
  private static experimenIndex = 0;

  // ---- What there is

  /** The plots in their order; nothing before the research was entered. */
  static getReserchData(): ReserchSlot[] | null {
    return reserchHelper.isEntered ? slots() : null;
  }

  static getExperimenCost(): ExperimentTypeInfo[] {
    return Invoke.Config.getRowInfos('experiment_type').map(({ id, level, ...row }) => ({
      ...row,
      experiment_type: id,
      unlock: playerLevel() < level,
    }));
  }

  static setExperimenIndex(index: number): void {
    reserchHelper.experimenIndex = index;
  }

  static getExperimenIndex(): number {
    return reserchHelper.experimenIndex;
  }

  /** The price of completing at once what would take so many seconds. */
  static getCompleteCost(remaining: number): ItemAmount[] {
    const { seconds = 1, cost = [] } = Invoke.Config.getRowInfos('experiment_quick')[0] ?? {};
    const parts = Math.max(1, Math.ceil(remaining / seconds));
    return cost.map(({ id, num }) => ({ id, num: num * parts }));
  }

  static getOutputDataByType(kind: number): readonly number[] {
    return Invoke.Config.getRowAttr('experiment_output', 'type', kind, 'items') ?? [];
  }

  static getTaskData(): ReserchTaskInfo[] {
    const { taskData, Config } = Invoke;
    return taskOrder(Config.getRowInfos('experiment_task').map(({ id }) => id)).flatMap((taskId) => {
      const line = Config.getRowInfo('task', 'id', taskId);
      const { progress, totalProgress } = taskData.getTaskByTaskId(taskId)!;
      const order = Number(taskData.isEnableReceiveByTaskId(taskId));
      return line ? { taskId, line, progress, totalProgress, order } : [];
    });
  }

  // ---- Requests

  static enter(data: object, callback: () => void): void {
    ask(`${ROUTES}enter`, data, () => {
      reserchHelper.isEntered = true;
      callback();
    });
  }

  static experiment(start: { tableId: number; type: number }, callback: () => void): void {
    ask(`${ROUTES}experiment`, start, callback);
  }

  /** On all plots that are ready. */
  static experimentAll(start: { type: number }, callback: () => void): void {
    ask(`${ROUTES}experimentAll`, start, callback);
  }

  /** Completes an experiment that still runs, and collects it. */
  static quick(slot: { tableId: number }, callback: (reply: RouteResponse<Gains>) => void): void {
    askOr<Gains>(`${ROUTES}quick`, slot, callback);
  }

  /** Collects an experiment that is done. */
  static receive(slot: { tableId: number }, callback: (gains: ItemAmount[]) => void): void {
    ask<Gains>(`${ROUTES}receive`, slot, (result) => callback(result?.itemArr ?? []));
  }

  /** Opens a plot for its price. */
  static open(slot: { tableId: number }, callback: () => void): void {
    ask(`${ROUTES}open`, slot, callback);
  }

  static registerReminder(): void {
    const count = (type: Red, wanted: SlotStatus, isPaid: (plot: number) => boolean = () => true): void =>
      ReminderProxy.registerCommand(
        type,
        () => slots().filter(({ id, status }) => status === wanted && isPaid(id)).length,
      );
    const { Bag, Config } = Invoke;
    count(Red.ReserchComplete, SlotStatus.done);
    count(Red.ReserchLock, SlotStatus.opening, (plot) =>
      Bag.isHaveNeed(Config.getRowAttr('experiment_slot', 'id', plot, 'cost') || []),
    );
    count(Red.ReserchCan, SlotStatus.ready, () =>
      reserchHelper.getExperimenCost().some(({ unlock, cost }) => !unlock && cost.some((one) => Bag.isHaveNeed([one]))),
    );
    ReminderProxy.registerCommand(Red.ReserchTask, () => reserchHelper.getTaskData().some(({ order }) => order > 0));
  }
}

/** The first of the prices that the player can pay so many times; without any, the first one. */
export function getCost(cost: readonly ItemAmount[], times: number): ItemAmount | undefined {
  const choices = cost.map(({ id, num }) => ({ id, num: num * times }));
  return choices.find(({ id, num }) => Invoke.Bag.getItemCount(id) >= num) ?? choices[0];
}

/** How far the player is; of tasks that can be done several times, with the round that has begun, claimed or not. */
export function roundProgress(
  _id: number,
  { progress, totalProgress: need }: Pick<TaskRecord, 'progress' | 'totalProgress'>,
  rounds = 1,
): [number, number] {
  const isBetweenRounds = rounds > 1 && progress < need * rounds;
  return [isBetweenRounds ? progress % need : Math.min(progress, need), need];
}

/** How likely each kind of output is, in percent. */
export const chances = (weights: readonly number[]): number[] => weights.map((weight) => (weight * 100) / sum(weights));

ReminderManager.getInstance().add(reserchHelper.registerReminder);
recountWith('experimentData', Red.ReserchComplete, Red.ReserchLock, Red.ReserchCan, Red.ReserchTask);
onBagData('propMap', () => {
  for (const type of [Red.ReserchLock, Red.ReserchCan]) ReminderProxy.changeValue(type);
});
recountWhenDue('experimentData', () => slots().map(({ finishTime }) => finishTime), Red.ReserchComplete);
