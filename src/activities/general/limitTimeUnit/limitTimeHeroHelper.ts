import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { newPrivilegeHelper, PRIVILEGID } from '@/pay/newPrivilegeHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { hasClaimable, stepClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    activityLimitHero: HeroGoal;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** On how many days the player has come. */
    loginDayCount: number;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The kinds of the goals that were claimed; there is one goal of each. */
    [ActivityType.limitTimeHero]: { state: { exchangeArr: number[] } };
  }
}

export enum GoalType {
  /** To be beyond a stage of the main line. */
  mainLine = 1,
  loginDays = 2,
  monthCard = 3,
  /** To have claimed the three others. */
  all = 4,
}

export interface HeroGoal {
  id: number;
  taskType: GoalType;
  value: number;
  /** The key of its title. */
  text: string;
  reward: ItemAmount[];
}

const OTHERS = 3;
/** What the goals look at. */
const GOAL_KEYS = ['threadData', 'loginDayCount', 'privilegeData'] as const;

/** Some goals that bring a new unit. */
export class limitTimeHeroHelper {
  static isMet({ taskType, value }: HeroGoal, claimed: readonly number[]): boolean {
    const { loginDayCount = 0 } = Invoke.userData.getUserInfo();
    switch (taskType) {
      case GoalType.mainLine:
        return (Invoke.mainLineData.getThreadId() ?? 0) > value;
      case GoalType.loginDays:
        return loginDayCount >= value;
      case GoalType.monthCard:
        return newPrivilegeHelper.getEffectiveTimeById(PRIVILEGID.MONTHLYCARD2) > Invoke.userData.getServerTime();
      case GoalType.all:
        return claimed.length === OTHERS;
    }
  }

  static getGoals(activityId: number): (HeroGoal & Claim)[] {
    const { exchangeArr = [] } = ActivityHelper.getActivityData(ActivityType.limitTimeHero, activityId) ?? {};
    return Invoke.Config.getRowInfos('activityLimitHero').map((goal) => {
      const isClaimed = exchangeArr.includes(goal.taskType);
      return {
        ...goal,
        ...stepClaim(isClaimed || limitTimeHeroHelper.isMet(goal, exchangeArr), exchangeArr, goal.taskType),
      };
    });
  }

  static limitTimeHeroRed(activityId: number): number {
    if (!ActivityHelper.getActivityInfoById(activityId)) return 0;
    return hasClaimable(limitTimeHeroHelper.getGoals(activityId));
  }
}

activityPanel(ActivityType.limitTimeHero, 'mainScene/prefabs/ActivityPrefab/limitTimeHero/limitTimeHeroPrefab');
countActivity(Red.ActivitLimittimeHero, limitTimeHeroHelper.limitTimeHeroRed, ActivityType.limitTimeHero);
EventManager.Event.on(EventKeyEnum.change_userData, (delta) => {
  if (GOAL_KEYS.some((key) => key in delta)) ReminderProxy.changeValue(Red.ActivitLimittimeHero);
});
