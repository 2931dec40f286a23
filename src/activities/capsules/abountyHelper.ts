import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { type CapsuleCosts, capsuleKinds } from './capsuleKinds';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** What was taken of the offers; the map of counts is that of all players. */
    [EventKeyEnum.ABOUNTY_EXCHANGE_NEWS]: [change: Partial<Jackpot> & { exchangeMap?: Record<number, number> }];
  }
}

declare module '@/core/tables' {
  interface Tables {
    ABounty: CapsuleCosts & {
      /** How many draws a day can be paid with diamonds. */
      num: number;
      task: readonly number[];
      day_reward: readonly ItemAmount[];
      /** Its offers in the shop. */
      exchange_group: number;
    };
    ABountyExchange: {
      id: number;
      group: number;
      label: readonly [kind: OfferKind, slot: number];
      exchange_consume: readonly ItemAmount[];
      exchange_reward: readonly ItemAmount[];
      /** 0 for any number. */
      num: number;
    };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    aBountyJackpotData: Partial<Jackpot>;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.abounty]: { state: { dayLotteryCount: number; everyDayRewardStatus: number } };
  }
}

/** What all players together have taken of the shop's goods, by offer. */
export interface Jackpot {
  exchangeCountMap: Record<number, number>;
}

/** Where an offer stands. */
export enum OfferKind {
  shop = 1,
  exchange = 2,
}

export type BountyOffer = RowOf<'ABountyExchange'>;
type Bounty = ActivityInfo<ActivityType.abounty>;

/** What the server is asked for. */
export enum BountyMode {
  draw = 1,
  daily = 2,
  exchange = 3,
}

/** The bounty: capsules to draw, goods with a common stock, tasks and something every day. */
@ofPlayer
export class abountyHelper {
  private static aBountyJackpotData: Jackpot = { exchangeCountMap: {} };

  static mergeBagData(told: Partial<Jackpot>, isChange = true): void {
    takeData(abountyHelper.aBountyJackpotData, told, isChange, { exchangeCountMap: {} });
  }

  static getABountyJackpotData(): Jackpot {
    return abountyHelper.aBountyJackpotData;
  }

  static getActivity(): Bounty | undefined {
    return ActivityHelper.getActivitysInfoByType(ActivityType.abounty, ActivityTag.mainEntrance)[0];
  }

  static getRow(activity: Bounty | undefined = abountyHelper.getActivity()): RowOf<'ABounty'> | null {
    return activity ? Invoke.Config.getRowInfo('ABounty', 'id', activity.dataList.sum) : null;
  }

  static getState({ activityId = 0 } = abountyHelper.getActivity() ?? {}) {
    return ActivityHelper.getActivityData(ActivityType.abounty, activityId) ?? {};
  }

  /** What is left of a good; without a limit there is always more. */
  static getStock({ id, num }: BountyOffer): number {
    if (!num) return Number.POSITIVE_INFINITY;
    return Math.max(0, num - (abountyHelper.aBountyJackpotData.exchangeCountMap[id] ?? 0));
  }

  private static get isOpen(): boolean {
    const activity = abountyHelper.getActivity();
    return activity !== undefined && !ActivityHelper.isEnded(activity.activityId);
  }

  static abountyTaskReward(): number {
    if (!abountyHelper.isOpen) return 0;
    return Number((abountyHelper.getRow()?.task || []).some((id) => Invoke.taskData.isEnableReceiveByTaskId(id)));
  }

  static abountyEverdayGift(): number {
    return Number(abountyHelper.isOpen && !abountyHelper.getState().everyDayRewardStatus);
  }
}

capsuleKinds[ActivityType.abounty] = {
  word: 'abounty',
  countsEachDraw: false,
  asksForTickets: false,
  isQuick: false,
  rowOf: (activityId) => abountyHelper.getRow(ActivityHelper.getActivityInfoById<ActivityType.abounty>(activityId)),
  getDiamondDraws(activityId) {
    const activity = ActivityHelper.getActivityInfoById<ActivityType.abounty>(activityId);
    const { dayLotteryCount = 0 } = abountyHelper.getState(activity);
    return Math.max(0, (abountyHelper.getRow(activity)?.num ?? 0) - dayLotteryCount);
  },
  argsOf: (lotteryNum) => ({ mode: BountyMode.draw, mode1Args: { lotteryNum } }),
};

onLoginData('aBountyJackpotData', abountyHelper.mergeBagData);
connectorHelper.on('on_a_bounty_jackpot_change', (delta: Partial<Jackpot>) => {
  abountyHelper.mergeBagData(delta);
  Invoke.Event.emit(EventKeyEnum.ABOUNTY_EXCHANGE_NEWS, delta);
});
ReminderProxy.registerCommand(Red.AbountyTask, abountyHelper.abountyTaskReward);
ReminderProxy.registerCommand(Red.AbountyGift, abountyHelper.abountyEverdayGift);
