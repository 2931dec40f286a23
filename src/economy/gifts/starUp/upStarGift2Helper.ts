import { uniq } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import type { ActivityState } from '@/timed/activityTypes';
import { netHeroHelper } from '@/units/data/netHeroHelper';
import { isRunning } from './upStarGiftHelper';

declare module '@/core/tables' {
  interface Tables {
    activity_alterStarUp: {
      id: number;
      eventHero: number;
      star: number;
      free_item: ItemAmount[];
      pay_item: ItemAmount[];
      pay: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.upStarGift2]: {
      /** The products that were bought are in `payExchangeArr`. */
      state: { heroId: number; freeExchangeArr: number[]; payExchangeArr: number[] };
    };
  }
}

export enum StepType {
  /** There is no unit yet. */
  locked = -1,
  ahead,
  claimable,
}

export interface AlterStarUpStep {
  star: number;
  pay: number;
  free_item: ItemAmount[];
  pay_item: ItemAmount[];
  type: StepType;
}

/** Star-up gifts for one of several units, each with steps of its own. */
export class upStarGift2Helper {
  static registerReminder(): void {
    countActivity(Red.upStarGift2Red, upStarGift2Helper.upStarGiftRed, ActivityType.upStarGift2);
  }

  static getState(activityId: number): Partial<ActivityState<ActivityType.upStarGift2>> {
    return ActivityHelper.getActivityData(ActivityType.upStarGift2, activityId) ?? {};
  }

  /** Whether the chosen unit has the star. */
  static isReached(activityId: number, star: number): boolean {
    const { heroId = 0 } = upStarGift2Helper.getState(activityId);
    return heroId > 0 && netHeroHelper.getHeroTopStar(heroId) >= star;
  }

  static isDue(activityId: number, star: number): boolean {
    const { freeExchangeArr = [] } = upStarGift2Helper.getState(activityId);
    return upStarGift2Helper.isReached(activityId, star) && !freeExchangeArr.includes(star);
  }

  static upStarGiftRed(activityId: number): number {
    if (!isRunning(activityId)) return 0;
    const { heroId } = upStarGift2Helper.getState(activityId);
    const steps = activityRows(activityId, 'activity_alterStarUp').filter(({ eventHero }) => eventHero === heroId);
    return Number(steps.some(({ star }) => upStarGift2Helper.isDue(activityId, star)));
  }

  /** The units of a group of rows. */
  static getConfig(group: number): number[] {
    return uniq(Invoke.Config.getRowInfos('activity_alterStarUp', 'id', group).map(({ eventHero }) => eventHero));
  }

  static getUnits(activityId: number): number[] {
    return upStarGift2Helper.getConfig(ActivityHelper.getActivitySum(activityId) ?? 0);
  }

  /** The steps of the chosen unit; before the choice, those of the first one as an example. */
  static getSteps(activityId: number): AlterStarUpStep[] {
    const { heroId } = upStarGift2Helper.getState(activityId);
    const rows = activityRows(activityId, 'activity_alterStarUp');
    const shown = heroId || rows[0]?.eventHero;
    return rows
      .filter(({ eventHero }) => eventHero === shown)
      .map(({ star, pay, free_item, pay_item }) => {
        const type = upStarGift2Helper.isDue(activityId, star) ? StepType.claimable : StepType.ahead;
        return { star, pay, free_item, pay_item, type: heroId ? type : StepType.locked };
      });
  }

  /** What is said as long as there is no unit. */
  static getHint(activityId: number, choose: string): string {
    return upStarGift2Helper.getUnits(activityId).length > 1 ? choose : '8_upStarGift_14';
  }
}

const PANEL = 'mainScene/prefabs/ActivityPrefab/upStarGift2/upStarGift2Prefab';
activityPanel(ActivityType.upStarGift2, PANEL, { i18nTab: '7_activity23' });
upStarGift2Helper.registerReminder();
