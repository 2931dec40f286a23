import { sortBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { ask } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

declare module '@/core/tables' {
  interface Tables {
    /** The prizes; `pool_limit` is how often one can be hit, 0 for any number. */
    wishingPool: { id: number; pool_item: readonly ItemAmount[]; pool_limit: number };
    /** What the help says of the chances, by the player's level; lists of texts, separated by commas. */
    wishingPro: { id: number; lev: readonly [number, number]; rate_text: string; type_1_rate_num: string };
    wishingConfig: { name: string; value: number | readonly ItemAmount[] };
    wishingPoint: { id: number; type: number; need: number; reward: readonly ItemAmount[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    wishingData: Partial<Record<WISHTYPE, WishingPool>>;
  }
}

export enum WISHTYPE {
  normal = 1,
  high = 2,
}

export interface WishingPool {
  poolMap: Record<number, Prize>;
  freeRefreshNum?: number;
  costRefreshNum?: number;
  lotteryPoint?: number;
  /** The milestones that were claimed, by their `need`. */
  exchangeMap?: Record<number, unknown>;
}

export interface Prize {
  id: number;
  hitNum: number;
}

export type Milestone = Pick<RowOf<'wishingPoint'>, 'need' | 'reward'>;

interface Drawn {
  rewardArr: ItemAmount[];
  /** The prize on which the pointer stops. */
  poolItemId: number;
}

/** So many prizes find room on the ring. */
export const SLOTS = 12;
/** What an unlimited prize counts for. */
const MOST_DRAWS = 10;

/** The wishing pool: a ring of prizes on which a pointer stops. */
export class wishingHelper {
  static lottery(data: { type: WISHTYPE; num: number }, done: (drawn: Drawn) => void): void {
    ask('game.wishingHandler.lottery', data, done);
  }

  static refresh(data: { type: WISHTYPE }, done: () => void): void {
    ask('game.wishingHandler.refresh', data, done);
  }

  static receiveLotteryPointReward(data: { type: WISHTYPE }, done: (got: Pick<Drawn, 'rewardArr'>) => void): void {
    ask('game.wishingHandler.receiveLotteryPointReward', data, done);
  }

  static getPool(type: WISHTYPE): WishingPool {
    return Invoke.userData.getUserInfo().wishingData?.[type] ?? { poolMap: {} };
  }

  /** In the order of the ring; those beyond it can be hit too. */
  static getPrizes(type: WISHTYPE): Prize[] {
    return sortBy(Object.values(wishingHelper.getPool(type).poolMap), ['id']);
  }

  /** How many draws the ring can still give. */
  static getDrawsLeft(type: WISHTYPE): number {
    return wishingHelper.getPrizes(type).reduce((sum, prize) => {
      const limit = limitOf(prize);
      return sum + (limit ? Math.max(0, limit - prize.hitNum) : MOST_DRAWS);
    }, 0);
  }

  static isUsedUp(prize: Prize): boolean {
    const limit = limitOf(prize);
    return limit > 0 && prize.hitNum >= limit;
  }

  /** The slot on which the ring shows a prize. */
  static getEndId(type: WISHTYPE, poolItemId: number): number {
    const slot = wishingHelper.getPrizes(type).findIndex(({ id }) => id === poolItemId);
    return Math.min(Math.max(0, slot), SLOTS - 1);
  }

  static getWishingConfigData<T extends number | ItemAmount>(key: string): T | undefined {
    const value = Invoke.Config.getRowAttr('wishingConfig', 'name', key, 'value');
    return (Array.isArray(value) ? value[0] : value) as T | undefined;
  }

  static getWishCost(type: WISHTYPE, count: 1 | 10): ItemAmount {
    return wishingHelper.getWishingConfigData<ItemAmount>(`type_${type}_cost_${count}`) ?? { id: 0, num: 0 };
  }

  static getWishRewardConfig(type: WISHTYPE): Milestone[] {
    return sortBy(Invoke.Config.getRowInfos('wishingPoint', 'type', type), ['need']);
  }

  static isClaimable(type: WISHTYPE, { need }: Milestone): boolean {
    const { lotteryPoint = 0, exchangeMap = {} } = wishingHelper.getPool(type);
    return lotteryPoint >= need && !exchangeMap[need];
  }

  /** Free refreshes that are left. */
  static getFreeRefreshes(type: WISHTYPE): number {
    const free = wishingHelper.getWishingConfigData<number>(`type_${type}_refresh_free`) ?? 0;
    return Math.max(0, free - (wishingHelper.getPool(type).freeRefreshNum ?? 0));
  }
}

const limitOf = ({ id }: Prize): number => Invoke.Config.getRowAttr('wishingPool', 'id', id, 'pool_limit') ?? 0;

const canDrawTen = (type: WISHTYPE): number => {
  const { id, num } = wishingHelper.getWishCost(type, 10);
  return Number(num > 0 && Invoke.Bag.getPropertyCount(id) >= num);
};
const hasMilestone = (type: WISHTYPE): number =>
  Number(wishingHelper.getWishRewardConfig(type).some((step) => wishingHelper.isClaimable(type, step)));

ReminderProxy.registerCommand(Red.Wishing10Type1, () => canDrawTen(WISHTYPE.normal));
ReminderProxy.registerCommand(Red.Wishing10Type2, () => canDrawTen(WISHTYPE.high));
ReminderProxy.registerCommand(Red.Wishing10RewardType1, () => hasMilestone(WISHTYPE.normal));
ReminderProxy.registerCommand(Red.Wishing10RewardType2, () => hasMilestone(WISHTYPE.high));
