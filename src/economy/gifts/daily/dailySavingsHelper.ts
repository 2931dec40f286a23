import type { ItemAmount } from '@/bag/ItemAmount';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { ask } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { ActivityType } from '@/timed/activityTypes';

declare module '@/core/tables' {
  interface Tables {
    activityEveryday: SavingsStep;
  }
}

declare module '@/core/publicValue' {
  interface PublicValues {
    /** How long a cycle of the daily savings lasts. */
    activityEveryday: readonly [days: number];
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    dailySavingsData: {
      /** The cycle. */
      startId?: number;
      startTime?: number;
      /** Today's payments have already reached a step. */
      todayStatus?: boolean;
      /** The steps that were reached; 0 before their rewards are claimed. */
      exchangeMap?: Record<string, number>;
    };
  }
}

export interface SavingsStep {
  /** The cycle. */
  id: number;
  days: number;
  drop: number;
  /** What has to be paid on the day that reaches the step, in cents. */
  pay: number;
}

/** Steps of rewards, one for each day on which the player pays enough. */
export class dailySavingsHelper {
  static getdailySavingsDay(): number {
    const { startTime, todayStatus } = data();
    return startTime ? dailySavingsHelper.getReached() + (todayStatus ? 0 : 1) : 0;
  }

  static getReached(): number {
    return Object.keys(data().exchangeMap ?? {}).length;
  }

  static isReceived(step: number): boolean {
    return Boolean(data().exchangeMap?.[step]);
  }

  static getSteps(): SavingsStep[] {
    return Invoke.Config.getRowInfos('activityEveryday', 'id', data().startId || 1);
  }

  static getEnd(): number {
    return (data().startTime ?? 0) + (publicValue('activityEveryday')?.[0] ?? 0) * DAY;
  }

  static receiveDailySavings(days: number, done: (rewards?: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[] }>('game.userHandler.receiveDailySavings', { id: days }, (result) => {
      done(result?.rewards);
      ReminderProxy.changeValue(Red.dailySavingsRed);
    });
  }

  static dailySavingsRed(): number {
    return Number(Object.values(data().exchangeMap ?? {}).includes(0));
  }
}

const data = () => Invoke.userData.getUserInfo().dailySavingsData ?? {};

activityPanel(ActivityType.dailySavings, 'mainScene/prefabs/ActivityPrefab/dailySavings/dailySavingsPrefab');
countActivity(Red.dailySavingsRed, dailySavingsHelper.dailySavingsRed, ActivityType.dailySavings);
