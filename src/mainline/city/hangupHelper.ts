import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { stationSetting } from '@/economy/workshop/facilitySpeeds';
import { activityItem } from '@/economy/workshop/randomRewards';
import { allSpeedUps, freeSpeedUps } from '@/economy/workshop/speedUps';
import type { WorkshopRecord } from '@/economy/workshop/WorkshopRecord';
import { workShopLoginTips } from '@/economy/workshop/workShopLoginTips';
import { bestFirst, type Production, workshopHelper } from '@/economy/workshop/workshopHelper';
import type { WorkshopItem } from '@/economy/workshop/workshopRandomItem';
import { GuideManager } from '@/guidance/guide/GuideManager';
import { afterLogin } from '@/net/loginSteps';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { refuseJump } from '@/player/jumpRules';
import { UnlockManager } from '@/player/UnlockManager';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import '../core/mainLineData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.MAINLINEEVENTSELECT]: [what: 'updateLockStarWay'];
  }
}

declare module '@/core/tables' {
  interface Tables {
    space_station_config: { name: string; value: readonly number[] };
    /** What a stage of the main line (`id`) yields in each period, or a level of the workshop (`lev`) in each minute. */
    hangup_lev: {
      id: number;
      lev: number;
      hook_items: readonly { id: number; num: number | string }[];
      /** What the next level of the workshop costs. */
      lev_cost: readonly { id: number; num: number | string }[];
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** Adds an item to the rewards. */
    [ActivityType.hangUpActivity]: { data: { item?: number } };
  }
}

type Then<T = unknown> = (reply: RouteResponse<T>) => void;

export const HANGUP = 'battleAuto/prefabs/hangup/hangupPrefab';
const FEATURE = 94;
const WORTH_TELLING = 7_200_000;

/** The city's chest: what the workshop has gathered while the player was away. */
export class hangupHelper {
  static getWorkShopInfo = (): Readonly<WorkshopRecord> => workshopHelper.getWorkShopInfo();
  static isOpenWorkShop = (): boolean => workshopHelper.isOpenWorkShop();

  // ---- Time

  /** In seconds; nothing gathers after that. */
  static get_hook_max_time = (): number => stationSetting('hook_max_time');

  /** When the chest grows, in milliseconds. */
  static getTreasureTimeList(): number[] {
    return [1, 2, 3, 4].map((nth) => stationSetting(`treasure_case${nth}`) * 1000);
  }

  /** For how long rewards have gathered, in milliseconds. */
  static getElapsed(): number {
    const { receiveTime } = workshopHelper.getWorkShopInfo();
    return receiveTime ? Math.max(0, Invoke.userData.getServerTime() - receiveTime) : 0;
  }

  static getCappedElapsed = (): number => Math.min(hangupHelper.getElapsed(), hangupHelper.get_hook_max_time() * 1000);

  /** Whether enough has gathered to look at it. */
  static isWorthOpening = (): boolean => hangupHelper.getElapsed() >= stationSetting('hook_reward_time') * 1000;

  // ---- Rewards

  /** What the present stage yields in each period. */
  static hangupCommonRewardList(): ItemAmount[] {
    const stage = Invoke.mainLineData.getThreadId() ?? 0;
    const items = Invoke.Config.getRowAttr('hangup_lev', 'id', stage, 'hook_items', true, true) || [];
    return bestFirst(items.map(({ id, num }) => ({ id, num: Number(num) })));
  }

  /** What has gathered. */
  static hangupRewardList(): WorkshopItem[] {
    const rewards: WorkshopItem[] = bestFirst(workshopHelper.getWorkShopInfo().previewDropArr).map(({ id, num }) => ({
      id,
      num,
      isClickShowInfo: true,
    }));
    const extra = hangupHelper.getActivityItem();
    return extra ? [...rewards, { id: extra, num: 0, isHangUpActivity: true }] : rewards;
  }

  static readonly getActivityItem = activityItem;

  // ---- Speed-ups

  static getFreeNum = (): number => workshopHelper.getWorkShopInfo().freeNum;
  static getNum = (): number => workshopHelper.getWorkShopInfo().num;

  static readonly getLeaveFreeTimes = freeSpeedUps;
  static readonly getSpeedUpTimes = allSpeedUps;

  static getLeaveFreeNum = (): number => Math.max(0, hangupHelper.getLeaveFreeTimes() - hangupHelper.getFreeNum());
  static getLeaveNum = (): number => Math.max(0, hangupHelper.getSpeedUpTimes() - hangupHelper.getNum());

  // ---- Requests; what they change comes with a push, except for what the chest shows of its content

  static getList(callback?: Then): void {
    workshopHelper.getList(callback);
  }

  static receive(callback?: Then<Production>): void {
    workshopHelper.receive((reply) => {
      callback?.(reply);
      tellLevel();
    });
  }

  static quicken(callback?: Then<Production>): void {
    workshopHelper.quicken((reply) => {
      tellLevel();
      callback?.(reply);
    });
  }

  /** Offers the rewards to players who have been away for long; in the workshop as long as they have no chest. */
  static checkLoginTip(): void {
    if (GuideManager.isTeaching()) return;
    if (!UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) workShopLoginTips.checkLoginTip();
    else if (hangupHelper.getCappedElapsed() >= WORTH_TELLING)
      PopupManager.getInstance().addScreen(PopupType.workShopLoginTips, HANGUP);
  }
}

/** Rewards may raise the player's level, for which stages wait. */
const tellLevel = (): void => EventManager.Event.emit(Event.MAINLINEEVENTSELECT, 'updateLockStarWay');

refuseJump([13], () => !hangupHelper.isWorthOpening() && 'space_station_tips1');
afterLogin(10, (isBack) => hangupHelper.getList(isBack ? undefined : hangupHelper.checkLoginTip));
