import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import type { TaskMap } from '@/timed/claims';
import type { AttrEntry } from '@/units/gear/equipData';
import type { PointTask } from '../tasks/qingmingHelper';

declare module '@/core/tables' {
  interface Tables {
    /** Chips that are made to measure; all prices are points. */
    event_chip_custom: {
      id: number;
      chip_id: number;
      start_cost: number;
      /** What the chip can become once. */
      upgrade_chip_id: number;
      upgrade_cost: number;
      recast_cost: number;
    };
    event_chip_quest: {
      id: number;
      quest_id: number;
      quest_type: number;
      quest_num: number;
      text: string;
      point: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.christmasSet]: { state: ChipSetState };
  }
}

interface ChipSetState {
  point: number;
  /** The chip was taken out. */
  clear: number | boolean;
  chipData: SetChip;
  taskMap: TaskMap;
}

/** The chip in the making; what a recast has brought waits until the player decides. */
export interface SetChip {
  id: number;
  attr: AttrEntry[];
  skill: number[];
  reloadAttr: AttrEntry[];
  reloadSkill: number[];
}

/** The two sides of a chip. */
export type Side = 'attr' | 'skill';

/** What the server is asked to do with the chip. */
export enum ChipStep {
  recast = 1,
  keepNew = 2,
  keepOld = 3,
  advance = 5,
}

/** A place of the chip that holds an attribute or a skill. */
export interface ChipSlot<T = AttrEntry | number> {
  activityId: number;
  index: number;
  current: T;
  /** What could take its place. */
  next: T | undefined;
}

/** Chips that players make to measure while a festival lasts. */
export class chipSetHelper {
  static getState(activityId: number): Partial<ChipSetState> {
    return ActivityHelper.getActivityData(ActivityType.christmasSet, activityId) ?? {};
  }

  /** The spring outings have tasks of their own, but always make the first chip. */
  static getConfig(activityId: number): RowOf<'event_chip_custom'> | null {
    const id = isOuting(activityId) ? 1 : ActivityHelper.getActivitySum(activityId);
    return id ? Invoke.Config.getRowInfo('event_chip_custom', 'id', id) : null;
  }

  static getChip(activityId: number): SetChip | undefined {
    const { chipData } = chipSetHelper.getState(activityId);
    return chipData?.id ? chipData : undefined;
  }

  static isPending({ reloadAttr, reloadSkill }: SetChip): boolean {
    return Boolean(reloadAttr?.length || reloadSkill?.length);
  }

  /** Once, and not at the spring outings. */
  static canAdvance(activityId: number): boolean {
    const isNew = chipSetHelper.getChip(activityId)?.id === chipSetHelper.getConfig(activityId)?.chip_id;
    return isNew && !isOuting(activityId);
  }

  static isAdvanced(activityId: number): boolean {
    return chipSetHelper.getChip(activityId)?.id === chipSetHelper.getConfig(activityId)?.upgrade_chip_id;
  }

  static getTasks(activityId: number): PointTask[] {
    const { taskMap } = chipSetHelper.getState(activityId);
    return activityRows(activityId, 'event_chip_quest').map((task) => ({
      ...task,
      cycle_type: 0,
      num: Math.min(taskMap?.[task.quest_id]?.num ?? 0, task.quest_num),
    }));
  }

  /** Calls for what the points pay: the chip itself, or its advance. */
  static chipSetRed(activityId: number): boolean {
    const { point = 0, clear } = chipSetHelper.getState(activityId);
    const row = chipSetHelper.getConfig(activityId);
    if (clear || !row || ActivityHelper.isEnded(activityId)) return false;
    if (!chipSetHelper.getChip(activityId)) return point >= row.start_cost;
    return chipSetHelper.canAdvance(activityId) && point >= row.upgrade_cost;
  }
}

const isOuting = (activityId: number): boolean =>
  ActivityHelper.getActivityInfoById(activityId)?.tag === ActivityTag.springOuting;

/** The place of each side that a recast leaves alone; the device remembers it until the event ends. */
export class christmasSetLockHelper {
  /** Nothing if none is locked. */
  static get(activityId: number, side: Side): number | undefined {
    const place = StorageEx.getInt(keyOf(activityId, side), 0);
    return place ? place - 1 : undefined;
  }

  static set(activityId: number, side: Side, index: number | undefined): void {
    StorageEx.set(keyOf(activityId, side), index === undefined ? '' : index + 1);
  }
}

const keyOf = (activityId: number, side: Side): string =>
  `${Invoke.userData.getUserInfo().userId}_chipLock_${ActivityHelper.getRun(activityId)}_${side}`;

activityPanel(ActivityType.christmasSet, 'mainScene/prefabs/ActivityPrefab/christmas/christmasSetPrefab');
countActivity(Red.ChristmasSet, chipSetHelper.chipSetRed, ActivityType.christmasSet);
