import { Invoke } from '@/core/services';
import { academy, hasPrivilege, StudyType } from './academyRecord';
import { academySetting } from './academyTables';

/*
 * What the academy offers every day: studies, which take their time, and trainings with the instructor.
 */

enum Right {
  /** So many percent less for an advanced training. */
  discount = 3,
  moreStudies = 6,
}

const rightOf = (right: Right): number =>
  hasPrivilege() ? (Invoke.Config.getRowAttr('militaryCollegeRight', 'id', right, 'value') ?? 0) : 0;

/** The milliseconds until the last study is done, below 0 afterwards; null without one. */
export function studyTimeLeft(): number | null {
  const { lastTime } = academy().studyMap?.dailyStudy ?? {};
  if (!lastTime) return null;
  return lastTime + 1000 * academySetting('militaryCollege_deduce_time') - Invoke.userData.getServerTime();
}

export const isStudying = (): boolean => (studyTimeLeft() ?? 0) > 0;

/** Whether a study runs or waits to be collected: the next one would take its place. */
export function hasStudy(): boolean {
  const study = academy().studyMap?.dailyStudy;
  return Boolean(study?.type && !study.receive);
}

/** The studies of a day are all of the kind that it began with. */
export function chkIsCanStudy(type: StudyType): boolean {
  const study = academy().studyMap?.dailyStudy;
  if (!study || study.type === StudyType.none) return true;
  const most = academySetting('militaryCollege_deduce_num') + rightOf(Right.moreStudies);
  return type === study.type && study.count < most;
}

export enum TrainingKind {
  basic = 1,
  advanced,
}

const LIMITS = {
  [TrainingKind.basic]: 'militaryCollege_consult_num1',
  [TrainingKind.advanced]: 'militaryCollege_consult_num2',
} as const;

/** How many trainings are left today, and what the next one gives and costs. */
export function nextTraining(kind: TrainingKind) {
  const most = academySetting(LIMITS[kind]);
  const done = Math.min(most, academy().trainingMap?.[kind]?.dailyTrainingCount ?? 0);
  const row = Invoke.Config.getRow('militaryCollegeConsult', {
    key: 'type_id',
    value: kind,
    key2: 'tiems',
    value2: Math.min(most, done + 1),
  })?.getInfo();
  const [need] = row?.need || [];
  const num = Math.ceil(((need?.num ?? 0) * (100 - rightOf(Right.discount))) / 100);
  return { left: most - done, reward: row?.reward[0], need: need && { id: need.id, num } };
}
