import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/PropertyMgr';
import { strengthen } from '@/units/strengthen';
import type { JobLevelRow } from './relicTables';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The levels of the jobs in the exclusive relics. */
    pilotJobMap: Record<string, number>;
  }
}

/** An attribute of a job's level. */
export interface JobAttrLine {
  iconPath: string;
  /** A text key with its parameter. */
  attrName: string;
  attrNameParam: [string];
  attrVal: string;
}

/** The level of all jobs together: it can't pass that of any of them. */
export const ALL_JOBS = 0;
const UNIT_JOBS = [1, 2, 3, 4, 5];
export const JOBS: readonly number[] = [ALL_JOBS, ...UNIT_JOBS];

export function jobRow(job: number, level: number): JobLevelRow | null {
  const query = { key: 'type', value: job, key2: 'lev', value2: level, isAllowRowNull: true } as const;
  return Invoke.Config.getRow('pilot_job', query)?.getInfo() ?? null;
}

export const getLevelByJob = (job: number): number => Invoke.userData.getUserInfo().pilotJobMap?.[job] ?? 0;

export const getJobMax = (job: number): number =>
  Math.max(
    0,
    ...(Invoke.Config.get('pilot_job')?.getRowsFromColName('type', job) ?? []).map((row) =>
      row.getValFromColName('lev'),
    ),
  );

/** The level that a job can't pass just now. */
export const getJobLevelLimit = (job: number): number =>
  job === ALL_JOBS ? Math.min(...UNIT_JOBS.map(getLevelByJob)) : getJobMax(job);

/** What the next level takes. */
export const getUpJobLevCost = (job: number): readonly ItemAmount[] => jobRow(job, getLevelByJob(job) + 1)?.cost || [];

/** What the level of a job adds, or with `next` the one after it. */
export function getJobAttrShowListByJob(job: number, next = false): JobAttrLine[] {
  const { pram, desc } = jobRow(job, getLevelByJob(job) + Number(next)) ?? {};
  return (pram || []).map((bonus, i) => {
    const [[attribute, value]] = Object.entries(bonus) as [[string, number]];
    return {
      iconPath: Invoke.PropertyMgr.getPropertyIcon(attribute),
      attrName: (desc || [])[i] ?? '',
      attrNameParam: [`<LAN>job${job}</LAN>`],
      attrVal: Invoke.PropertyMgr.getDatasByAttrRate(attribute, value),
    };
  });
}

/** Whether the job can be raised now. */
export function isRedJobLevelByJob(job: number): boolean {
  const level = getLevelByJob(job);
  const cost = getUpJobLevCost(job);
  return level < getJobMax(job) && level < getJobLevelLimit(job) && cost.length > 0 && Invoke.Bag.isHaveNeed(cost);
}

export const isRedJobLevel = (): boolean => JOBS.some(isRedJobLevelByJob);

export function jobLevUpgrade(data: { job: number }, done?: () => void): void {
  strengthen('game.pilotHandler.jobLevUpgrade', data, () => {
    done?.();
    for (const red of [Red.PILOTBAG_ALLREMINDER, Red.remainsJobRed, Red.remainsJobRedByJob]) {
      ReminderProxy.changeValue(red);
    }
  });
}
