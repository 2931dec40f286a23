import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import '@/units/data/CardManager';
import '@/units/data/heroData';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/sync/syncData';
import { academy, type DailyTaskRecord } from '../academyRecord';
import type { DailyTaskRow } from '../academyTables';

/*
 * The tasks of the day, each for one unit.
 */

/** A place that isn't open yet. */
export interface LockedPlace {
  taskId: 0;
  /** The text key that says when it opens. */
  desc: string;
}

export type TaskListEntry = DailyTaskRecord | LockedPlace;

export const isTask = (entry: TaskListEntry): entry is DailyTaskRecord => entry.taskId !== 0;

export const taskRow = (taskId: number): DailyTaskRow | null =>
  Invoke.Config.getRowInfo('militaryCollegeTask', 'id', taskId);

/** The best first. */
export const sortQualityTask = (tasks: readonly DailyTaskRecord[]): DailyTaskRecord[] =>
  orderBy([...tasks], [({ taskId }) => taskRow(taskId)?.quality ?? 0, 'taskId'], ['desc', 'asc']);

enum Phase {
  done,
  waiting,
  running,
}

const phaseOf = ({ finishTime }: DailyTaskRecord): Phase =>
  !finishTime ? Phase.waiting : finishTime <= Invoke.userData.getServerTime() ? Phase.done : Phase.running;

/** Those that can be collected, then those that lack a unit, then the others. */
export const sortUnLockTask = (tasks: readonly DailyTaskRecord[]): DailyTaskRecord[] =>
  orderBy(sortQualityTask(tasks), [phaseOf], ['asc']);

export function getUnlockDaylyTaskArr(): TaskListEntry[] {
  const link = Invoke.syncData.getSyncLinkLevel();
  const locked = Invoke.Config.getRowInfos('militaryTaskUnlock').filter(({ value }) => Number(value) > link);
  return [
    ...sortUnLockTask(Object.values(academy().daylyTaskMap ?? {})),
    ...locked.map(({ desc }): LockedPlace => ({ taskId: 0, desc })),
  ];
}

/** Whether the unit's race, and its stars, are what a task asks for. */
export const meets = (
  { id, star }: HeroRecord,
  [race, least]: DailyTaskRow['hero'],
): [race: boolean, star: boolean] => [!race || Invoke.Card.GetRaceById(id) === race, star >= least];

export const fits = (unit: HeroRecord, hero: DailyTaskRow['hero']): boolean => meets(unit, hero).every(Boolean);

/** The units of a race, 0 for all, that are on no task; the strongest first. */
export function freeUnits(race: number): HeroRecord[] {
  const tasks = Object.values(academy().daylyTaskMap ?? {});
  const away = new Set(tasks.flatMap(({ conditionArr = [] }) => conditionArr.map(({ idAlias }) => idAlias)));
  const units = Invoke.heroData
    .getDatas(true)
    .filter(({ id, idAlias }) => !away.has(idAlias) && (!race || Invoke.Card.GetRaceById(id) === race));
  return orderBy(units, ['star', ({ combat = 0 }) => combat, 'level', 'id'], ['desc', 'desc', 'desc', 'asc']);
}

const TAGS: Record<number, string> = { 2: 'blue', 3: 'purple', 4: 'orange', 5: 'red' };
export const qualityPicture = (quality: number): string =>
  `mainScene/img/militaryCollege/tag_${TAGS[quality] ?? 'white'}`;
export const racePicture = (race: number | string): string => `$bundleRes/public/preload/raceIcon/${race}`;
