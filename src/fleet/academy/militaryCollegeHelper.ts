import { groupBy, orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import type { McSkillSlot } from '@/player/EmbattleQueueData';
import { watchCombat } from '@/units/growth/combat';
import '@/units/data/heroData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { UseType } from '@/bag/itemKinds';
import { realUses } from '@/bag/realUses';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import { strengthen } from '@/units/strengthen';
import { academy, hasPrivilege, instructorLevel, type StudyType } from './academyRecord';
import {
  type AcademySkillRow,
  academySkillId,
  canUpgrade,
  isSubstituteSkill,
  learntAcademySkills,
  skillRow,
} from './academySkills';
import { academySetting, type InheritRow, instructorRow, positionRow, positionsOf } from './academyTables';
import { hasStudy, nextTraining, studyTimeLeft, TrainingKind } from './studies';

type Hear<T = unknown> = (reply: RouteResponse<T>) => void;

/** A row that units can inherit, with the skill's own row. */
export type Inheritance = InheritRow & { mcSkillId: number };

const ACADEMY = 248;
const CAST_IN_BATTLE = 3;
/** Where the table says nothing. */
const TOP_POSITION = 9;
const ROUTES = 'game.militaryCollegeHandler.';

/** Calls back once it was done; `failed` hears of anything else. */
const request =
  <Data extends object, Result = unknown>(name: string) =>
  (data: Data, done?: Hear<Result>, failed?: Hear<Result>): void =>
    askOr<Result>(ROUTES + name, data, done, failed);

const isOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(ACADEMY);

/** The academy: its requests, its red dots, and what others ask of it. The record has changed when a request calls back. */
@ofPlayer
export class militaryCollegeHelper {
  /** Other daily tasks have been paid and are on their way. */
  static isRefreshing = false;
  private static useMilitaryCard = false;
  private static militaryInherit: Inheritance | null = null;

  // ---- Requests

  static readonly enter = request<object>('enter');
  static readonly acceptTask = request<{ taskIncId: number; idAlias: string }>('acceptTask');
  static readonly acceptAllTask = request<object>('acceptAllTask');
  static readonly receiveTaskReward = request<{ taskIncId: number }, { rewardArr: ItemAmount[] }>('receiveTaskReward');
  static readonly receiveCollegeDayReward = request<object, { rewardArr?: ItemAmount[] }>('receiveCollegeDayReward');
  static readonly selectInstructor = request<{ type: number }>('selectInstructor');
  static readonly upgradeInstructor = request<{ type: number }>('upgradeInstructor');
  static readonly dailyTraining = request<{ type: TrainingKind }, { reward: ItemAmount[] }>('dailyTraining');
  static readonly dailyStudy = request<{ type: StudyType }>('dailyStudy');
  static readonly dailyStudyReceive = request<object, { rewardArr?: ItemAmount[] }>('dailyStudyReceive');
  static readonly useCollegePresidentCard = request<{ type: number }>('useCollegePresidentCard');

  /** Replaces the daily tasks that wait for a unit; without an indicator, as the list stays of use. */
  static refreshTask(data: object, done?: Hear, failed?: Hear): void {
    const tell = (isRefreshing: boolean): void => {
      militaryCollegeHelper.isRefreshing = isRefreshing;
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_DISPATCH);
    };
    const hear: Hear = (reply) => {
      tell(false);
      (reply.code === 200 ? done : failed)?.(reply);
    };
    tell(true);
    connectorHelper.request(`${ROUTES}refreshTask`, data, hear, true);
  }

  static unlockOrUpgradeSkill(place: { type: number; positionLevel: number }, done?: Hear): void {
    strengthen(`${ROUTES}unlockOrUpgradeSkill`, place, done);
  }

  static setInherit(choice: { type: number; heroIdAlias: string }, done?: Hear): void {
    const showChange = watchCombat(choice.heroIdAlias);
    askOr(`${ROUTES}setInherit`, choice, (reply) => {
      done?.(reply);
      showChange();
    });
  }

  // ---- Instructors and their skills

  static getInstructorMaxLevel(instructorId: number): number {
    return instructorRow(instructorId)?.max_lev || TOP_POSITION;
  }

  /** Whether the instructor has a skill to learn or to raise. */
  static getInstructorSkillRedPoint(instructorId: number): boolean {
    const level = instructorLevel(instructorId);
    const { skillMap = {} } = academy().instructorMap?.[instructorId] ?? {};
    if (!level) return false;
    const canLearn = positionsOf(instructorId).some(({ position_lev: at }) => level >= at && !skillMap[at]);
    return canLearn || Object.values(skillMap).some(({ skill = 0 }) => canUpgrade(skill));
  }

  /** The skills that line-ups can take, one row for each: its learnt level, else the first. Learnt ones come first. */
  static getDataByMilitarySKill3Type(): AcademySkillRow[] {
    const learnt = learntAcademySkills();
    const isLearnt = ({ id }: AcademySkillRow): boolean => learnt.has(id);
    const skills = Invoke.Config.getRowInfos('militaryCollegeSkill', 'type', CAST_IN_BATTLE).filter(
      (row) => row.upanad,
    );
    const groups = Object.values(groupBy(skills, ({ group }) => group));
    const offered = groups.map((levels) => levels.find(isLearnt) ?? levels[0]);
    return orderBy(offered, [isLearnt, 'score', 'id'], ['desc', 'desc', 'asc']);
  }

  /** Whether a queue has room for a skill that none of the queues uses, or a skill there lacks its units. */
  static getMilitarycollegeEmbattle(queueId: number, queues: readonly (McSkillSlot | null)[][]): boolean {
    const own = queues[queueId - 1];
    if (!isOpen() || !own) return false;
    const skillIn = (slot: McSkillSlot | null): number => (slot ? academySkillId(slot.type, slot.positionLevel) : 0);
    const isOwned = (idAlias: string): boolean => Invoke.heroData.getDataByIdAlias(idAlias, true) !== null;
    if (own.some((slot) => slot && !slot.idAliasList.some(isOwned) && isSubstituteSkill(skillIn(slot)))) return true;
    if (own.every((slot) => slot)) return false;
    const used = new Set(queues.flat().map(skillIn));
    return [...learntAcademySkills()].some((id) => skillRow(id)?.type === CAST_IN_BATTLE && !used.has(id));
  }

  // ---- Inheritance

  /** What the unit can inherit, without what it has already. */
  static getDataByRaceInst(idAlias: string): InheritRow[] {
    const { job, inheritSkillId = 0 } = Invoke.heroData.getDataByIdAlias(idAlias, true) ?? {};
    return Invoke.Config.getRowInfos('militaryCollegeInherit').filter(
      ({ need1, skillid }) => (!need1 || need1 === job) && skillid !== inheritSkillId,
    );
  }

  /** The one that the player is looking at. */
  static getDataByMilitaryInherit(): Inheritance | null {
    return militaryCollegeHelper.militaryInherit;
  }

  static setDataByMilitaryInherit(row: Inheritance | null): void {
    militaryCollegeHelper.militaryInherit = row;
  }

  // ---- The president's card

  /** Whether the choice of an instructor is paid with the president's card. */
  static getUseMilitaryCard(): boolean {
    return militaryCollegeHelper.useMilitaryCard;
  }

  static setUseMilitaryCard(isUsed: boolean): void {
    militaryCollegeHelper.useMilitaryCard = isUsed;
  }

  // ---- Red dots

  /** Whether the instructor's tasks are done, so that the next position can be taken. */
  static canPromote(): boolean {
    const { curInstructorType = 0 } = academy();
    const level = instructorLevel(curInstructorType);
    if (level >= militaryCollegeHelper.getInstructorMaxLevel(curInstructorType)) return false;
    const tasks = positionRow(curInstructorType, level)?.task_group;
    return tasks !== undefined && (tasks || []).every((id) => Invoke.taskData.isReachByTaskId(id));
  }

  static registerReminder(): void {
    const whenOpen = (type: Red, isDue: (param: never) => boolean): void =>
      ReminderProxy.registerCommand(type, (param: never) => isOpen() && isDue(param));
    const withInstructor = (type: Red, isDue: () => boolean): void =>
      whenOpen(type, () => Boolean(academy().curInstructorType) && isDue());
    const { getInstructorSkillRedPoint, canPromote } = militaryCollegeHelper;

    withInstructor(Red.MILITARYCOLLEGESTUDY, isStudyLeft);
    withInstructor(Red.MILITARYCOLLEGESTUDYRECEIVE, isStudyDone);
    const trainings = () => [TrainingKind.basic, TrainingKind.advanced].map(nextTraining);
    withInstructor(Red.MILITARYCOLLEGESTUDYTRAIN, () => trainings().some(({ left }) => left > 0));
    withInstructor(Red.MILITARYCOLLEGESTUDYTRAINFREE, () =>
      trainings().some(({ left, need }) => left > 0 && !need?.num),
    );
    withInstructor(Red.MILITARYCOLLEGESTUDYEXAMINE, canPromote);
    withInstructor(Red.MILITARYCOLLEGESTUDYSKILL, () =>
      Invoke.Config.getRowInfos('militaryCollegeFaction').some(({ id }) => getInstructorSkillRedPoint(id)),
    );
    whenOpen(Red.MILITARYCOLLEGESTUDYSKILLINST, getInstructorSkillRedPoint);
    whenOpen(Red.MILITARYCOLLEGESTUDYSKILLICON, canTrain);
    withInstructor(Red.MILITARYCOLLEGESTUDYDAYILYTASK, isTaskWaiting);
    withInstructor(Red.MILITARYCOLLEGESTUDYDAYILYSPECIAL, () => hasPrivilege() && !academy().collegeGiftDayReceive);
  }
}

/** Whether a place has a skill to learn or to raise; `skillId` is the one that it shows. */
function canTrain({ instructorId, skillId }: { instructorId: number; skillId: number }): boolean {
  const place = positionsOf(instructorId).find(({ skill_unlcok }) => skill_unlcok === skillRow(skillId)?.group);
  if (!place) return false;
  const learnt = academySkillId(instructorId, place.position_lev);
  return learnt ? learnt === skillId && canUpgrade(skillId) : instructorLevel(instructorId) >= place.position_lev;
}

/** The studies that the privilege adds don't remind of themselves. */
function isStudyLeft(): boolean {
  const study = academy().studyMap?.dailyStudy;
  return !hasStudy() && (!study?.type || study.count < academySetting('militaryCollege_deduce_num'));
}

function isStudyDone(): boolean {
  const study = academy().studyMap?.dailyStudy;
  return Boolean(study?.type) && !study?.receive && (studyTimeLeft() ?? 0) < 0;
}

/** A task that lacks a unit ends at 0, so it counts as due, too. */
function isTaskWaiting(): boolean {
  const now = Invoke.userData.getServerTime();
  return Object.values(academy().daylyTaskMap ?? {}).some(({ finishTime }) => now >= finishTime);
}

realUses[UseType.collegeCard] = () => {
  militaryCollegeHelper.setUseMilitaryCard(true);
  const failed = () => militaryCollegeHelper.setUseMilitaryCard(false);
  openWanted('mainScene/prefabs/militaryCollege/militaryCollegeSelectPrefab', 'Canvas', undefined, failed);
};
ReminderManager.getInstance().add(militaryCollegeHelper.registerReminder);
recountWhenDue(
  'militaryCollegeData',
  () => [
    Invoke.userData.getServerTime() + (studyTimeLeft() ?? 0),
    ...Object.values(academy().daylyTaskMap ?? {}).map(({ finishTime }) => finishTime),
  ],
  Red.MILITARYCOLLEGESTUDYRECEIVE,
  Red.MILITARYCOLLEGESTUDYDAYILYTASK,
);
