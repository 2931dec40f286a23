import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { onUserData } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRule } from '@/timed/activityRules';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The refund for draws; `endTime` is in milliseconds, 0 before it has begun and negative without an end. */
    activityBuildData: { count?: number; endTime?: number; rewardMap?: Record<number, unknown> };
  }
}

declare module '@/core/tables' {
  interface Tables {
    summonRefund:
      | { id: 'summon_require'; value: readonly number[] }
      | { id: 'summon_reward'; value: readonly ItemAmount[] }
      | { id: 'help'; value: string };
  }
}

export enum RefundStatus {
  claimed = 0,
  claimable = 1,
  ahead = 2,
}

/** Something given back for a number of draws. */
export interface RefundStep {
  index: number;
  num: number;
  reward: ItemAmount;
  /** Whether it is the first that the player has not had. */
  isNow: boolean;
  count: number;
  status: RefundStatus;
}

/** Gives something back for the number of draws. */
export class activityBuildHelper {
  static getRewards(): RefundStep[] {
    const { count = 0, rewardMap = {} } = Invoke.userData.getUserInfo().activityBuildData ?? {};
    const needed = refund<readonly number[]>('summon_require') ?? [];
    const rewards = refund<readonly ItemAmount[]>('summon_reward') ?? [];
    const first = needed.findIndex((num) => count < num || !rewardMap[num]);
    return needed.map((num, i) => {
      const status = count < num ? RefundStatus.ahead : rewardMap[num] ? RefundStatus.claimed : RefundStatus.claimable;
      return { index: i + 1, num, reward: rewards[i], isNow: i === first, count, status };
    });
  }

  /** The first step that the player has not had; the last one when all were claimed. */
  static getIndex(): number {
    const steps = activityBuildHelper.getRewards();
    const now = steps.findIndex(({ isNow }) => isNow);
    return now < 0 ? Math.max(0, steps.length - 1) : now;
  }

  static buildRed(): number {
    return Number(activityBuildHelper.getRewards().some(({ status }) => status === RefundStatus.claimable));
  }

  static receiveBuildReward(id: number, done: () => void): void {
    ask('game.activityHandler.receiveBuildReward', { id }, done);
  }

  static isOpen(): boolean {
    const end = Invoke.userData.getUserInfo().activityBuildData?.endTime ?? 0;
    return end < 0 || end > Invoke.userData.getServerTime();
  }
}

export const refund = <T>(id: 'summon_require' | 'summon_reward' | 'help'): T | null =>
  Invoke.Config.getRowAttr('summonRefund', 'id', id, 'value') as T | null;

onUserData('activityBuildData', () => {
  EventManager.Event.emit(EventKeyEnum.ACTIVITY_BUILD);
  ReminderProxy.changeValue(Red.buildRed);
});
activityRule(ActivityType.limitTimeBuildHero, { isOpen: activityBuildHelper.isOpen });
activityPanel(ActivityType.limitTimeBuildHero, 'mainScene/prefabs/ActivityPrefab/buildPrefab/activityBuildPrefab');
countActivity(Red.buildRed, activityBuildHelper.buildRed, ActivityType.limitTimeBuildHero);
