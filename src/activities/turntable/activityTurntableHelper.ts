import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { Tables } from '@/core/tables';
import type { DrawCostInfo } from '@/economy/draws/drawTypes';
import { getOpenServerTime } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity, recountWithItem } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import type { TurntableGood } from '../general/sfActivityTurntableIShopItemPrefab';

declare module '@/core/tables' {
  interface Tables {
    /** Of prices the first entry is that of one draw, the second that of ten. */
    eventItemDrawConfig: {
      id: number;
      /** The key of the description, if there is one. */
      desc: string;
      /** Set for wheels with a shop. */
      shop_id: number | '';
      draw_cost_item: readonly ItemAmount[];
      draw_cost_diamond: readonly ItemAmount[];
      /** How many draws can be paid with diamonds. */
      draw_limit_diamond: number;
      /** After so many draws a reward of the first pool is certain. */
      assure_draw_type_1: number;
    };
    eventItemDraw: {
      id: number;
      reward_id: number;
      /** 1 to 3 for the big rewards, of which players choose; 4 for all others. */
      pool_type: number;
      pool_item: readonly ItemAmount[];
      /** For servers that have opened since a day. */
      pool_item_2: readonly ItemAmount[] | '';
      open_server_switch: readonly number[] | '';
      /** How often it can be won; 0 without a limit. */
      pool_limit: number;
      pool_getweight: number;
      ui_show: number | '';
    };
    /** What the points of wheels buy. */
    eventItemDrawShop: TurntableGood & { id: number };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.turnTable]: { state: TurntableState };
  }
}

interface TurntableState {
  /** The big rewards that the player has chosen. */
  rewardId1: number;
  rewardId2: number;
  rewardId3: number;
  /** How often each reward was won. */
  exchangeMap: Record<string, number>;
  diamondCount: number;
  /** Draws towards the certain reward. */
  count: number;
  /** What draws have earned, and how often each good was bought for it. */
  point: number;
  buyMap: Record<string, number>;
}

export type BigPool = 1 | 2 | 3;
export const COMMON_POOL = 4;

export interface WheelReward {
  id: number;
  item: ItemAmount;
  /** How often it can still be won, `Infinity` without a limit. */
  left: number;
  /** The wheel has a picture to announce it with. */
  isShown: boolean;
}

/** What the player has chosen since the last draw, and what the server knows until the next one. */
interface Choice {
  id: number;
  told: number;
}

/** The device remembers it; an event that begins again asks anew. */
const keyOf = (activityId: number, pool: BigPool): string =>
  `${Invoke.userData.getUserInfo().userId}_wheel_${ActivityHelper.getRun(activityId)}_${pool}`;
const toldOf = (activityId: number, pool: BigPool): number =>
  activityTurntableHelper.getState(activityId)[`rewardId${pool}`] ?? 0;

/** What a row brings on the player's server. */
const prizeOf = ({ pool_item, pool_item_2, open_server_switch }: Tables['eventItemDraw']): ItemAmount =>
  (pool_item_2 && isSince(open_server_switch) ? pool_item_2 : pool_item)[0];

/** The wheels of activities: what they hold, what the player has chosen of it, and what draws cost. */
export class activityTurntableHelper {
  static getState(activityId: number): Partial<TurntableState> {
    return ActivityHelper.getActivityData(ActivityType.turnTable, activityId) ?? {};
  }

  static getConfig(activityId: number) {
    return activityRows(activityId, 'eventItemDrawConfig')[0];
  }

  static getPool(activityId: number, pool: number): WheelReward[] {
    const { exchangeMap = {} } = activityTurntableHelper.getState(activityId);
    return activityRows(activityId, 'eventItemDraw')
      .filter(({ pool_type }) => pool_type === pool)
      .map((row) => ({
        id: row.reward_id,
        item: prizeOf(row),
        left: row.pool_limit
          ? Math.max(0, row.pool_limit - (exchangeMap[row.reward_id] ?? 0))
          : Number.POSITIVE_INFINITY,
        isShown: Boolean(row.ui_show),
      }));
  }

  static canWin(activityId: number, pool: BigPool): boolean {
    return activityTurntableHelper.getPool(activityId, pool).some(({ left }) => left > 0);
  }

  /** Nothing once it can't be won any more. */
  static getChosen(activityId: number, pool: BigPool): WheelReward | undefined {
    const told = toldOf(activityId, pool);
    const choice = StorageEx.getObject<Choice>(keyOf(activityId, pool));
    const chosen = choice?.told === told ? choice.id : told;
    return activityTurntableHelper.getPool(activityId, pool).find(({ id, left }) => id === chosen && left > 0);
  }

  static setRewardIdData(activityId: number, pool: BigPool, id: number): void {
    StorageEx.set(keyOf(activityId, pool), { id, told: toldOf(activityId, pool) } satisfies Choice);
  }

  /** What the server is told of all three. */
  static getChoices(activityId: number): Record<`rewardId${BigPool}`, number> {
    const of = (pool: BigPool) => activityTurntableHelper.getChosen(activityId, pool)?.id ?? 0;
    return { rewardId1: of(1), rewardId2: of(2), rewardId3: of(3) };
  }

  static getDiamondDraws(activityId: number): number {
    const { draw_limit_diamond = 0 } = activityTurntableHelper.getConfig(activityId) ?? {};
    return Math.max(0, draw_limit_diamond - (activityTurntableHelper.getState(activityId).diamondCount ?? 0));
  }

  static getCost(activityId: number): DrawCostInfo | null {
    const row = activityTurntableHelper.getConfig(activityId);
    if (!row) return null;
    const [oneItem, tenItem] = row.draw_cost_item;
    const [oneDiamond, tenDiamond] = row.draw_cost_diamond;
    const list = (cost: ItemAmount | undefined) => (cost ? [cost] : []);
    const iconOf = (cost: ItemAmount | undefined) =>
      (cost && Invoke.Config.getRowAttr('item', 'id', cost.id, 'img')) ?? '';
    return {
      id: row.id,
      one_costitem: list(oneItem),
      ten_costitem: list(tenItem),
      one_costdiamond: list(oneDiamond),
      ten_costdiamond: list(tenDiamond),
      img: iconOf(oneDiamond),
      img1: iconOf(oneItem),
      activityId,
      cbIsLimitDiamond: () => true,
      cbLeaveLimitDiamondTimes: () => activityTurntableHelper.getDiamondDraws(activityId),
      asksForTickets: true,
    };
  }

  static getShopConfig(activityId: number): TurntableGood[] {
    return activityRows(activityId, 'eventItemDrawShop');
  }

  /** Whether the points buy something. */
  static getShopRed(activityId: number): boolean {
    const { point = 0, buyMap = {} } = activityTurntableHelper.getState(activityId);
    return activityTurntableHelper
      .getShopConfig(activityId)
      .some(
        ({ goods_id, exchange_point, exchange_limit }) =>
          point >= exchange_point && (!exchange_limit || (buyMap[goods_id] ?? 0) < exchange_limit),
      );
  }

  /** Whether the player has what ten draws take. */
  static getItem10Red(activityId: number): boolean {
    const cost = activityTurntableHelper.getConfig(activityId)?.draw_cost_item[1];
    return cost !== undefined && Invoke.Bag.getPropertyCount(cost.id) >= cost.num;
  }

  static turntableRed(activityId: number): boolean {
    const { getShopRed, getItem10Red } = activityTurntableHelper;
    return !ActivityHelper.isEnded(activityId) && (getShopRed(activityId) || getItem10Red(activityId));
  }
}

const isSince = (day: readonly number[] | ''): boolean =>
  day !== '' &&
  day.length > 0 &&
  getOpenServerTime(Invoke.userData.getGameId()) > Invoke.userData.getActivityTime([...day, 0, 0]);

activityPanel(ActivityType.turnTable, 'mainScene/prefabs/ActivityPrefab/turntable/activityTurntablePrefab');
countActivity(Red.Turntable10, activityTurntableHelper.turntableRed, ActivityType.turnTable);
recountWithItem(Red.Turntable10, () =>
  ActivityHelper.getActivitysInfoByType(ActivityType.turnTable).map(
    ({ activityId }) => activityTurntableHelper.getConfig(activityId)?.draw_cost_item[0]?.id,
  ),
);
