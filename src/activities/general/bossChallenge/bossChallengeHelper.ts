/*
 * Works out what a boss challenge owes the player, sends its claims and battles to the server, and
 * enters it among the battle modes, activity panels and reminders. Claims follow from two numbers
 * in the activity's data: the damage done and the damage already claimed. A battle begins with
 * goEmbattle and goes on through the mode's start, end and back, which find their activity by the
 * activityBossInfo that goEmbattle hands over.
 */
import type { Claim } from '@/bag/ClaimRow';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { TimeTool } from '@/core/TimeTool';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { sendMsg } from '@/timed/activityRequests';
import { claim } from '@/timed/claim';
import { hasClaimable } from '@/timed/claims';
import { bossChallengeData } from './bossChallengeData';

/** Nobody is called to a battle so late. */
const LAST_CALL = 7_200_000;

/** What the server is asked for. */
const MODE = { claim: 1, battle: 2, settle: 3 };

/** A challenge to do as much damage to a boss as possible. */
export class bossChallengeHelper {
  /**
   * One number, receiveDamage, marks every threshold up to it as claimed. With damage 500 and
   * receiveDamage 300, the task for 300 is received, the one for 500 can be claimed and the one
   * for 800 shows 500 of 800. Without data both numbers are 0.
   */
  static getTaskClaim(activityId: number, threshold: number): Claim & { num: number } {
    const { damage = 0, receiveDamage = 0 } =
      ActivityHelper.getActivityData(ActivityType.boosChallenge, activityId) ?? {};
    const isReceived = receiveDamage >= threshold;
    const isAchieve = !isReceived && damage >= threshold;
    // A received task counts as full, whatever damage says.
    return { isReceived, isAchieve, num: isReceived ? threshold : Math.min(damage, threshold) };
  }

  static getTask(activityId: number): number {
    if (!ActivityHelper.getActivityInfoById(activityId)) return 0;
    const tasks = bossChallengeData.getTaskConfig(activityId);
    return hasClaimable(tasks.map(({ damage }) => bossChallengeHelper.getTaskClaim(activityId, damage)));
  }

  /**
   * Rewards that can be claimed light it until the activity ends. The daily call to battle is
   * checked after them and stops earlier, by the margin LAST_CALL.
   */
  static bossChallengeRed(activityId: number): number {
    if (ActivityHelper.isEnded(activityId)) return 0;
    if (bossChallengeHelper.getTask(activityId)) return 1;
    return ActivityHelper.isEnded(activityId, LAST_CALL) ? 0 : bossChallengeHelper.getSaveLastBattleTime(activityId);
  }

  /** 1 until the player has fought today. */
  static getSaveLastBattleTime(activityId: number): number {
    return Number(!TimeTool.isSameDayByRefresh(bossChallengeData.getLastBattleTime(activityId)));
  }

  /** Claims all that is due at once. */
  static claim(activityId: number): void {
    claim(activityId, { mode: MODE.claim }, () => ReminderProxy.changeValue(Red.bossChallengeTask));
  }

  static goEmbattle(activityId: number): void {
    const activityBossInfo = { activityId, bossType: bossChallengeData.getBossType(activityId) };
    CurEmbattleMgr.goEmbattle({ battleScene: BATTLE_SCENE.ACTIVITY_BOSS, activityBossInfo });
  }
}

battleModes[BATTLE_SCENE.ACTIVITY_BOSS] = {
  // The time is saved by the callback of the start, not of the settlement, so a fight that is
  // broken off later still counts for the day.
  start({ activityBossInfo }, failed) {
    const { activityId } = activityBossInfo!;
    const args = { activityId, mode: MODE.battle };
    const started = (): void => bossChallengeData.saveLastBattleTime(activityId);
    sendMsg(ActivityType.boosChallenge, args, started, failed, true);
  },

  end({ mapId, place }, settled, failed) {
    const { activityId } = place.activityBossInfo!;
    const args = { activityId, mode: MODE.settle, mapId };
    sendMsg<Settlement>(ActivityType.boosChallenge, args, ({ result }) => settled(result), failed);
  },

  back({ activityBossInfo }, _settlement, done) {
    ActivityHelper.openUIByActivityId(activityBossInfo!.activityId);
    done();
  },
};

activityPanel(ActivityType.boosChallenge, 'mainScene/prefabs/ActivityPrefab/boosChallenge/bossChallengePrefab');
// The methods are handed over without their class, here and in the next line. This is why they
// call each other through bossChallengeHelper and not through this.
countActivity(Red.bossChallenge, bossChallengeHelper.bossChallengeRed, ActivityType.boosChallenge);
ReminderProxy.registerCommand(Red.bossChallengeTask, bossChallengeHelper.getTask);
