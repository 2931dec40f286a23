import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import '@/tasks/taskData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { workshopHelper } from '@/economy/workshop/workshopHelper';
import { ask } from '@/net/ask';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import { whenDayTurns } from '@/player/whenDayTurns';
import { type DispatchConfig, dispatchSetting } from './dispatchSettings';
import { isKnown } from './missions';

declare module '@/core/tables' {
  interface Tables {
    /** The points of intelligence that fit in besides, by the workshop's level. */
    dispatch_information_max: { id: number; information_max_tem_p: number };
    /** The tasks of a dispatch level. */
    dispatch_lev: { type: number; task: readonly number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    dispatchData: Partial<DispatchRecord> & {
      /** How many missions of each quality were completed. */
      totalQualityClearMap?: Record<string, number>;
    };
  }
}

/** A mission that was started and not yet collected. */
export interface DispatchMission {
  eventId: number;
  aliasList: readonly string[];
  /** When it is done, in server milliseconds. */
  endTime: number;
}

export interface DispatchRecord {
  /** How often the offer was refreshed today. */
  flushCount: number;
  level: number;
  /** The missions on offer. */
  eventList: readonly number[];
  /** The points of intelligence, which missions cost. */
  point: number;
  processingList: readonly DispatchMission[];
  pointTime: number;
}

export interface MissionStart {
  eventId: number;
  aliasList: readonly string[];
}

export interface StartResult {
  eventData?: readonly { eventId: number }[];
}

const FEATURE = 5;
const REDS = [Red.DispatchIsCanRed, Red.DispatchIsReceiveRed, Red.DispatchIsLevelRed] as const;

const newRecord = (): DispatchRecord => ({
  flushCount: 0,
  level: 1,
  eventList: [],
  point: 0,
  processingList: [],
  pointTime: 0,
});

/** The errands that units run: the player's missions, and what can be done with them. */
@ofPlayer
export class dispatchHelper {
  static isInit = false;
  /** The player has looked at the missions of this day, and needs no hint at the offer. */
  static dispatchClick = false;
  private static readonly data = newRecord();

  static init(): void {
    dispatchHelper.isInit = true;
  }

  /** The live record. */
  static getDispatchData(): Readonly<DispatchRecord> {
    return dispatchHelper.data;
  }

  static getOffered(): number[] {
    return dispatchHelper.data.eventList.filter(isKnown);
  }

  static mergePveFortData(delta: Partial<DispatchRecord>, isChange?: boolean): void {
    takeData(dispatchHelper.data, delta, isChange, newRecord());
    for (const type of REDS) ReminderProxy.changeValue(type, '');
    EventManager.Event.emit(Event.DISPATCH_ENERGE);
  }

  static noteLook(hasLooked: boolean): void {
    dispatchHelper.dispatchClick = hasLooked;
    ReminderProxy.changeValue(Red.DispatchIsCanRed);
  }

  // ---- Requests; the record has changed by the time they call back

  static eventStart(eventList: readonly MissionStart[], callback?: (result: StartResult) => void): void {
    ask('game.dispatchHandler.eventStart', { eventList }, callback);
  }

  /** Collects a mission by its place among those that were started. */
  static eventEnd(callback: ((rewards: ItemAmount[]) => void) | null, index: number): void {
    ask<{ rewards?: ItemAmount[] }>('game.dispatchHandler.eventEnd', { index }, (result) => {
      callback?.(result?.rewards ?? []);
      EventManager.Event.emit(Event.DispatchPrefab_update_list);
      ReminderProxy.changeValue(Red.DispatchIsReceiveRed, '');
    });
  }

  /** Brings new missions for the price at that place of "refresh_cost". */
  static flushEvent(callback: (() => void) | null, index: number): void {
    ask('game.dispatchHandler.flushEvent', { index }, () => callback?.());
  }

  static upLevel(callback?: () => void): void {
    ask('game.dispatchHandler.upLevel', {}, () => {
      callback?.();
      ReminderProxy.changeValue(Red.DispatchIsLevelRed, '');
    });
  }

  // ---- Rules

  static GetDispatchIntelligence(): DispatchConfig['information_max_p'] {
    return dispatchSetting('information_max_p') ?? 0;
  }

  static GetDispatchTempIntelligence(): number {
    const { level } = workshopHelper.getWorkShopInfo();
    return Invoke.Config.getRowAttr('dispatch_information_max', 'id', level, 'information_max_tem_p') ?? 0;
  }

  /** The tasks to do before the next dispatch level; null at the last one. */
  static getLevelTasks(): number[] | null {
    const tasks = Invoke.Config.getRowAttr('dispatch_lev', 'type', dispatchHelper.data.level, 'task', true, true) || [];
    // A level without a condition lists 0.
    return tasks.length > 0 ? tasks.filter((id) => id > 0) : null;
  }

  static isLevelDone(): boolean {
    return dispatchHelper.getLevelTasks()?.every((id) => Invoke.taskData.isReachByTaskId(id)) ?? false;
  }

  /** Whether a unit is away. */
  static isBusy(idAlias: string): boolean {
    return dispatchHelper.data.processingList.some(({ aliasList }) => aliasList.includes(idAlias));
  }

  private static canStart(): boolean {
    const [least] = dispatchSetting('red_item_num') ?? [];
    return least !== undefined && dispatchHelper.data.point >= least.num && !dispatchHelper.dispatchClick;
  }

  private static canReceive(): boolean {
    const now = Invoke.userData.getServerTime();
    const isDone = ({ eventId, endTime }: DispatchMission): boolean =>
      isKnown(eventId) && endTime > 0 && now >= endTime;
    return dispatchHelper.data.processingList.some(isDone);
  }

  static registerReminder(): void {
    const whenOpen = (type: Red, isDue: () => boolean): void =>
      ReminderProxy.registerCommand(type, () => UnlockManager.getInstance().isUnlockByCfgId(FEATURE) && isDue());
    whenOpen(Red.DispatchIsCanRed, dispatchHelper.canStart);
    whenOpen(Red.DispatchIsReceiveRed, dispatchHelper.canReceive);
    whenOpen(Red.DispatchIsLevelRed, dispatchHelper.isLevelDone);
  }
}

dispatchHelper.init();
ReminderManager.getInstance().add(dispatchHelper.registerReminder);
onUserData('dispatchData', dispatchHelper.mergePveFortData);
whenDayTurns(dispatchHelper, () => dispatchHelper.noteLook(false));
recountWhenDue(
  'dispatchData',
  () => dispatchHelper.getDispatchData().processingList.map(({ endTime }) => endTime),
  Red.DispatchIsReceiveRed,
);
