import type { ItemAmount } from '@/bag/ItemAmount';
import { getActivityOpenDay } from '@/core/Util';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import type { PassReward } from './PassColumn';
import { SlotState } from './passModel';

declare module '@/core/tables' {
  interface Tables {
    /** The tiers of a pass in their order. */
    event_day_pass_config: {
      id: number;
      /** The tier's key in the player's state. */
      type: number;
      /** 0 for money, 1 for an item, 2 for free ones. */
      pay_type: number;
      cost_item: readonly ItemAmount[];
      pay: number;
    };
    event_day_pass: {
      id: number;
      day: number;
      reward_1: readonly ItemAmount[];
      reward_2: readonly ItemAmount[];
      reward_3: readonly ItemAmount[];
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.limitWarOrder]: {
      /** The bought tiers, and the collected rewards by "<tier>_<day>". */
      state: { buyStatusMap: Record<string, number>; receiveStatusMap: Record<string, number> };
    };
  }
}

/** `styleType` of the passes with three tiers, of which the first is free. */
const THREE_TIERS = 2;
const FREE = 2;

export interface DayTier {
  type: number;
  isFree: boolean;
  isOwned: boolean;
  /** What it is bought with: an item, or else the product. */
  cost?: ItemAmount;
  pay: number;
}

export interface PassDay {
  day: number;
  rewards: PassReward[];
  /** It lies ahead of a player who owns some tier. */
  isAhead: boolean;
}

/** The pass that gives something on every day of an activity, for each tier that the player owns. */
export class limitWarOrderHelper {
  static getTiers(activityId: number): DayTier[] {
    const hasThree = ActivityHelper.getActivityInfoById(activityId)?.styleType === THREE_TIERS;
    const { buyStatusMap = {} } = ActivityHelper.getActivityData(ActivityType.limitWarOrder, activityId) ?? {};
    return activityRows(activityId, 'event_day_pass_config')
      .slice(0, hasThree ? 3 : 2)
      .map(({ type, pay_type, cost_item, pay }, place) => {
        const isFree = hasThree ? place === 0 : pay_type === FREE;
        const cost = !isFree && pay_type ? cost_item[0] : undefined;
        return { type, pay, cost, isFree, isOwned: isFree || Boolean(buyStatusMap[type]) };
      });
  }

  static getDays(activityId: number): PassDay[] {
    const { buyStatusMap = {}, receiveStatusMap = {} } =
      ActivityHelper.getActivityData(ActivityType.limitWarOrder, activityId) ?? {};
    const startTime = ActivityHelper.getActivityInfoById(activityId)?.startTime;
    const today = startTime ? getActivityOpenDay(startTime) : 0;
    const tiers = limitWarOrderHelper.getTiers(activityId);
    return activityRows(activityId, 'event_day_pass').map(({ day, reward_1, reward_2, reward_3 }) => ({
      day,
      isAhead: day > today && Object.keys(buyStatusMap).length > 0,
      rewards: tiers.map(({ type, isOwned }, place) => {
        const state = receiveStatusMap[`${type}_${day}`]
          ? SlotState.claimed
          : isOwned && day <= today
            ? SlotState.claimable
            : SlotState.closed;
        return { reward: [reward_1, reward_2, reward_3][place][0], state };
      }),
    }));
  }

  static hasClaimable(activityId: number): boolean {
    const days = limitWarOrderHelper.getDays(activityId);
    return days.some(({ rewards }) => rewards.some(({ state }) => state === SlotState.claimable));
  }

  static rewardsRed(activityId: number): number {
    return Number(!ActivityHelper.isEnded(activityId) && limitWarOrderHelper.hasClaimable(activityId));
  }
}

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
activityPanel(ActivityType.limitWarOrder, `${FOLDER}aniversary/anniversaryWarOrderPrefab`, {
  panelPrefabComp: 'limitWarOrderPrefab',
});
activityPanel(ActivityType.limitWarOrder, `${FOLDER}limitWarOrder/limitWarOrder1Prefab`, { styleType: THREE_TIERS });
countActivity(Red.limitWarOrder, limitWarOrderHelper.rewardsRed, ActivityType.limitWarOrder);
