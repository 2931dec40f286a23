import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { afterLogin } from '@/net/loginSteps';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { claimableFirst, hasClaimable } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** What reaching a level brings, to the first `limit` players of the server. */
    activityOpenServerLvUp: { id: number; lv: number; reward: ItemAmount[]; limit: number };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The ids of the rewards that the player has claimed. */
    [ActivityType.openServerLvUp]: { state: { exchangeArr: number[] } };
  }
}

export interface OpenServerLvUpEntry extends Claim {
  id: number;
  lv: number;
  reward: readonly ItemAmount[];
  /** How many players can still claim it; null until the server has said so. */
  leftNum: number | null;
  /** The player's own level, as far as it counts here. */
  showlv: number;
}

type ClaimCounts = Record<string, number>;

/** The rewards for levels on a new server, of which there are only so many for all players. */
@ofPlayer
export class openServerLvUpData {
  /** How many of each were claimed, by their ids; null until the server has said so. */
  private static itemBuyData: ClaimCounts | null = null;

  static getItemBuyData(): ClaimCounts | null {
    return openServerLvUpData.itemBuyData;
  }

  static setItemBuyData(counts: ClaimCounts): void {
    openServerLvUpData.itemBuyData = counts;
  }

  static getConfig(activityId: number): OpenServerLvUpEntry[] {
    const { exchangeArr = [] } = ActivityHelper.getActivityData(ActivityType.openServerLvUp, activityId) ?? {};
    const level = Invoke.userData.getLevel();
    const claimed = openServerLvUpData.itemBuyData;
    const rows = Invoke.Config.getRowInfos('activityOpenServerLvUp').map(({ id, lv, reward, limit }) => {
      const leftNum = claimed && Math.max(0, limit - (claimed[id] ?? 0));
      const isReceived = level >= lv && exchangeArr.includes(id);
      const isAchieve = level >= lv && !isReceived && Boolean(leftNum);
      return { id, lv, reward, leftNum, showlv: Math.min(level, lv), isReceived, isAchieve };
    });
    return claimableFirst(rows);
  }
}

export class openServerLvUpHelper {
  static openServerLvUpRed(activityId: number): number {
    const isKnown =
      openServerLvUpData.getItemBuyData() !== null &&
      ActivityHelper.getActivityData(ActivityType.openServerLvUp, activityId) !== undefined;
    return isKnown && !ActivityHelper.isEnded(activityId) ? hasClaimable(openServerLvUpData.getConfig(activityId)) : 0;
  }

  /** Asks how many of the rewards are left. */
  static askCounts(activityId: number, done?: () => void): void {
    ActivityHelper.ActivityHelper_sendMsg<{ openServerLevelUpData: ClaimCounts }>(
      ActivityType.openServerLvUp,
      { activityId, id: 1, get: 1 },
      ({ result }) => {
        openServerLvUpData.setItemBuyData(result.openServerLevelUpData ?? {});
        ReminderProxy.changeValue(Red.OpenServerLvUp);
        done?.();
      },
    );
  }

  static getOpenServerLvUpData(): void {
    const [activity] = ActivityHelper.getEnableActivitysInfoByType(ActivityType.openServerLvUp);
    if (activity) openServerLvUpHelper.askCounts(activity.activityId);
  }
}

activityPanel(ActivityType.openServerLvUp, 'mainScene/prefabs/ActivityPrefab/openServerLvUp/openServerLvUpPrefab');
countActivity(Red.OpenServerLvUp, openServerLvUpHelper.openServerLvUpRed, ActivityType.openServerLvUp);
EventManager.Event.on(EventKeyEnum.progress_user_level, () => ReminderProxy.changeValue(Red.OpenServerLvUp));
afterLogin(8, openServerLvUpHelper.getOpenServerLvUpData);
