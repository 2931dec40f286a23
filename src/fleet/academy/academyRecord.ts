import { Invoke } from '@/core/services';
import '@/player/userData';

declare module '@/player/userInfo' {
  interface UserInfo {
    militaryCollegeData: MilitaryCollegeRecord;
  }
}

/** What the server keeps of a player in the academy; the client only reads it. */
export interface MilitaryCollegeRecord {
  /** The chosen instructor, 0 for none yet, and when it was chosen. */
  curInstructorType?: number;
  curInstructorTypeLastTime?: number;
  /** Everyone who was ever chosen. */
  instructorMap?: Record<string, InstructorRecord>;
  studyMap?: { dailyStudy?: DailyStudyRecord };
  /** How often each kind of training was done today. */
  trainingMap?: Record<string, { dailyTrainingCount: number }>;
  daylyTaskMap?: Record<string, DailyTaskRecord>;
  /** Until when the privilege lasts, and whether its reward of the day was taken. */
  collegeGiftTime?: number;
  collegeGiftDayReceive?: boolean;
  /** 0 until the academy has begun to give tasks. */
  taskIncId?: number;
}

export interface InstructorRecord {
  /** The position that was reached. */
  level?: number;
  /** What is taught, by position. */
  skillMap?: Record<string, { skill?: number }>;
}

export interface DailyStudyRecord {
  type: StudyType;
  /** How many were begun today. */
  count: number;
  /** When the last one began. */
  lastTime?: number;
  /** Its reward was taken. */
  receive?: boolean;
}

export enum StudyType {
  none,
  normal,
  accelerated,
}

export interface DailyTaskRecord {
  taskIncId: number;
  taskId: number;
  /** When it is done; 0 as long as no unit was sent. */
  finishTime: number;
  /** The unit that was sent. */
  conditionArr?: readonly TaskUnitEntry[];
}

export interface TaskUnitEntry {
  idAlias: string;
  heroId: number;
  /** What it had then. */
  star: number;
}

export const academy = (): Readonly<MilitaryCollegeRecord> => Invoke.userData.getUserInfo().militaryCollegeData ?? {};

/** The position that an instructor has reached; 0 for those that were never chosen. */
export const instructorLevel = (instructor: number): number => academy().instructorMap?.[instructor]?.level ?? 0;

/** The privilege adds to what can be done in a day. */
export const hasPrivilege = (): boolean => Invoke.userData.getServerTime() < (academy().collegeGiftTime ?? 0);
