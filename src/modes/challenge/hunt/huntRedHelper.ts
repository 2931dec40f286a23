/*
 * Decides which reminders of the hunt show, and when each is counted anew. registerReminder runs
 * as the module loads and ties each kind to a function that reads huntData and huntRules. follow
 * gets the changed parts of the hunt record, tells the screens by events and has the affected
 * reminders recounted; recountWhenDue does so for what changes by time alone. Static fields
 * remember what the player has seen, and their setters recount too, so change them through these.
 */
import { difference, union } from 'es-toolkit';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import type { UserInfo } from '@/player/userInfo';
import { huntBattleHelper } from './huntBattleHelper';
import { HUNT_MAPS, huntData } from './huntData';
import type { HuntTaskRecord } from './huntRecords';
import { huntRules } from './huntRules';

const isUnlocked = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(huntRules.lockId);

/**
 * Gives nothing before the hunt record is there, and leaves out tasks whose entry is null.
 */
const tasks = (): (readonly [id: number, task: HuntTaskRecord])[] =>
  Object.entries(huntData.getHuntInfo()?.taskData ?? {}).flatMap(([id, task]) => (task ? [[Number(id), task]] : []));

/**
 * Progress of 3 out of 3 is claimable until it is received; more than the total counts as well.
 */
export const isClaimable = ({ isReceive, progress, totalProgress }: HuntTaskRecord): boolean =>
  !isReceive && progress >= totalProgress;

/** What waits for the player in the hunt. */
@ofPlayer
export class huntRedHelper {
  /** Each of these shows until the player has looked, once per start of the game. */
  private static bossChallengeFirst = true;
  private static levelUpFirst = true;
  /**
   * Starts at 0, so the first map data with another current map counts as a new map and raises the
   * reminder for the challenge.
   */
  private static lastMapId = 0;
  private static bossTaskList: number[] = [];

  /**
   * The functions are handed over without their class, so inside them huntRedHelper is written out
   * where one might expect this.
   */
  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.HuntMain, huntRedHelper.huntMainRed);
    ReminderProxy.registerCommand(Red.HuntJoin, huntRedHelper.huntJoinRed);
    ReminderProxy.registerCommand(Red.HuntChallenge, huntRedHelper.huntChallengeRed);
    ReminderProxy.registerCommand(Red.HuntHookTime, huntRedHelper.huntHookTimeRed);
    ReminderProxy.registerCommand(Red.HuntLevelUp, huntRedHelper.huntLevelUpRed);
    ReminderProxy.registerCommand(Red.HuntFreeCall, huntRedHelper.HuntFreeCallRed);
    ReminderProxy.registerCommand(Red.HuntBOSSTask, huntRedHelper.huntBOSSTaskRed);
    ReminderProxy.registerCommand(Red.HuntTaskReward, huntRedHelper.huntTaskRewardRed);
    EventManager.Event.on(Event.login_succ, () => huntBattleHelper.checkTaskEndChallenge());
    // The list names properties as text, hence String. Coins matter here just for raising camps,
    // so no other reminder is recounted.
    EventManager.Event.on(Event.change_bag_propertyList, (changed) => {
      if (changed.includes(String(huntRules.coinId))) ReminderProxy.changeValue(Red.HuntLevelUp);
    });
    EventManager.Event.on(Event.change_userData, ({ pveHuntData }) => {
      if (pveHuntData) huntRedHelper.follow(pveHuntData);
    });
  }

  /**
   * delta holds only what changed. Numbers are compared with undefined because 0 is a real value,
   * such as a call count that starts over; a plain truth test would miss it.
   */
  private static follow(delta: Partial<UserInfo['pveHuntData']>): void {
    if (delta.mapData) {
      const map = huntData.getCurrentMapId();
      if (map !== huntRedHelper.lastMapId) {
        huntRedHelper.lastMapId = map;
        huntRedHelper.setBossChallengeFirst(true);
      }
      // Emitted for any change of map data, also within the same map, since an open map redraws on
      // it.
      Invoke.Event.emit(Event.HUNT_MAP_EVENT);
    }
    if (delta.taskData || delta.fetterUserMap || delta.todayFetterLev !== undefined) {
      Invoke.Event.emit(Event.HUNT_TASK);
      // HuntMain has to be recounted along with the reminders it combines, here and below, or the
      // entrance would show an old state.
      for (const red of [Red.HuntBOSSTask, Red.HuntTaskReward, Red.HuntMain]) ReminderProxy.changeValue(red);
    }
    if (delta.heroMap) Invoke.Event.emit(Event.HUNT_HERO_MAP);
    if (delta.publishTaskEndChallenge) huntBattleHelper.checkTaskEndChallenge();
    if (delta.generalCallHeroMap || delta.generalCallHeroCount !== undefined)
      for (const red of [Red.HuntFreeCall, Red.HuntMain]) ReminderProxy.changeValue(red);
    if (delta.gradeTime !== undefined) for (const red of [Red.HuntJoin, Red.HuntMain]) ReminderProxy.changeValue(red);
    if (delta.hookTime !== undefined)
      for (const red of [Red.HuntHookTime, Red.HuntMain]) ReminderProxy.changeValue(red);
  }

  // ---- What shows

  /** From outside also what is lost by waiting: a free recruit, and idle rewards that no longer pile up. */
  static huntMainRed(): 0 | 1 {
    const { huntJoinRed, huntChallengeRed, huntTaskRewardRed, HuntFreeCallRed } = huntRedHelper;
    const reds = [huntJoinRed, huntChallengeRed, huntTaskRewardRed, HuntFreeCallRed, huntData.isHookFull];
    // The list is combined by or: one reason is enough. Camps to raise and leaders to follow
    // aren't among them and show only inside the hunt.
    return isUnlocked() && reds.some((red) => red()) ? 1 : 0;
  }

  /**
   * Calls a player who isn't graded yet, except during the limit time.
   */
  static huntJoinRed = (): 0 | 1 => (huntData.getIsGrade() || huntRules.isInLimitTime() ? 0 : 1);

  /** The first map that isn't cleared can be entered. */
  static huntChallengeRed(): 0 | 1 {
    if (!huntRedHelper.bossChallengeFirst || !isUnlocked()) return 0;
    if (!huntData.getIsGrade() || huntRules.isInLimitTime()) return 0;
    for (const id of HUNT_MAPS) {
      const state = huntData.getMainItemInfo(id);
      // The first map not cleared decides alone: with map 1 cleared and map 2 still closed the
      // answer is 0, whatever comes after. A map without info counts as closed.
      if (!state?.isClear) return state?.isOpen ? 1 : 0;
    }
    return 0;
  }

  static huntHookTimeRed = (): 0 | 1 => (huntData.isEnableReceiveHookReward() ? 1 : 0);

  static huntLevelUpRed(): 0 | 1 {
    if (!huntRedHelper.levelUpFirst || huntRules.isInLimitTime()) return 0;
    const owned = Invoke.Bag.getPropertyCount(huntRules.coinId);
    // One race whose camp can rise is enough; a race for which getCampCost gives nothing is passed
    // over.
    const isAffordable = [1, 2, 3, 4, 5, 6].some((race) => {
      const cost = huntData.getCampCost(race);
      return cost && owned > huntRules.getCostInfo(cost).price;
    });
    return isAffordable ? 1 : 0;
  }

  /**
   * With tasks 3 and 5 current and 3 already seen, 5 is left and the reminder shows; once both are
   * recorded, nothing is left.
   */
  static huntBOSSTaskRed = (): boolean =>
    !huntRules.isInLimitTime() &&
    difference(huntRedHelper.getCurrentPublicTask(), huntRedHelper.bossTaskList).length > 0;

  static huntTaskRewardRed = (): 0 | 1 =>
    !huntRules.isInLimitTime() && tasks().some(([, task]) => isClaimable(task)) ? 1 : 0;

  static HuntFreeCallRed(): boolean {
    const hunt = huntData.getHuntInfo();
    if (!hunt || huntRules.isInLimitTime()) return false;
    const { heroMap = {}, generalCallHeroMap = {} } = hunt;
    // Renewals go on when nobody is left who could join.
    if (Invoke.Config.getRowInfos('heroIndex').every(({ id }) => heroMap[id])) return false;
    // The server tells only who asks that others, and a free one, have come.
    if (Invoke.userData.getServerTime() >= huntData.getCallRenewal()) return true;
    // In the end everybody on offer has joined already.
    const isAnyoneNew = Object.values(generalCallHeroMap).some(({ heroId }) => !heroMap[heroId]);
    // Both are needed: somebody new on offer and a next call that costs nothing. A call that has
    // to be paid for raises no reminder here.
    return isAnyoneNew && huntData.getCallCost().num === 0;
  }

  // ---- What the player has seen

  /** Those that can still be followed. */
  static getCurrentPublicTask = (): number[] => tasks().flatMap(([id]) => (huntData.getEnableBossTask(id) ? id : []));

  static recordTaskList(): void {
    // The union also keeps tasks that are gone; they do no harm, as huntBOSSTaskRed looks only for
    // current ones missing here.
    huntRedHelper.bossTaskList = union(huntRedHelper.getCurrentPublicTask(), huntRedHelper.bossTaskList);
    ReminderProxy.changeValue(Red.HuntBOSSTask);
  }

  static getBossChallengeFirst = (): boolean => huntRedHelper.bossChallengeFirst;

  static setBossChallengeFirst(flag: boolean): void {
    huntRedHelper.bossChallengeFirst = flag;
    // HuntMain includes the challenge, so both change with the flag; levelUpFirst isn't part of it
    // and recounts just its own reminder.
    for (const red of [Red.HuntChallenge, Red.HuntMain]) ReminderProxy.changeValue(red);
  }

  static resetChallengeRed = (): void => huntRedHelper.setBossChallengeFirst(true);

  static getLevelUpFirst = (): boolean => huntRedHelper.levelUpFirst;

  static setLevelUpFirst(flag: boolean): void {
    huntRedHelper.levelUpFirst = flag;
    ReminderProxy.changeValue(Red.HuntLevelUp);
  }
}

// Importing the module is enough to register everything; the class must be complete by then, as
// its functions are passed on here.
huntRedHelper.registerReminder();
// A list due for renewal and a full store come about by time alone, without a push, so the
// reminders that depend on them are recounted at those two moments.
recountWhenDue('pveHuntData', () => [huntData.getCallRenewal(), huntData.getHookEnd()], Red.HuntFreeCall, Red.HuntMain);
// These reminders depend on isInLimitTime, HuntMain through the ones it combines, so they are
// recounted at the time getSettling gives.
recountWhenDue(
  null,
  () => [huntRules.getSettling()],
  Red.HuntJoin,
  Red.HuntChallenge,
  Red.HuntMain,
  Red.HuntFreeCall,
  Red.HuntLevelUp,
  Red.HuntBOSSTask,
  Red.HuntTaskReward,
);
