import { cloneDeep, sumBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { ofPlayer, onUserData } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/userData';

declare module '@/core/tables' {
  interface Tables {
    trade_config: { name: keyof TradeConfig; value: readonly number[] };
    trade_city: TradeCity & { id: number };
    trade_event: TradeEventConfig;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    tradeData: TradeRecord;
  }
}

export enum SquareType {
  start = 1,
  bonus,
  city,
}

export enum BonusType {
  coins = 1,
  chest,
  clock,
}

export interface TradeSquare {
  type: number;
  /** What a bonus square gives; 0 on all others. */
  subType: number;
}

/** The board, and how far the player is on it. */
export interface TradeState {
  /** Where the figure stands, 1 to 24. */
  curLattice: number;
  /** Laps count from 1. */
  curRound: number;
  /** Extra laps that were won. */
  rewardRound: number;
  /** The moves of this trade period, up to 8. */
  curActionCount: number;
  latticeMap: Record<string, TradeSquare>;
  /** What goes on in the cities, by their squares. */
  eventMap: Record<string, { eventId: number }>;
}

export interface TradeDie {
  type: number;
}

interface StoredGoods {
  goodsId: number;
  num: number;
  /** What one of them cost. */
  price: number;
}

/** All that the server keeps of a trader. */
export interface TradeRecord extends TradeState {
  diceList: readonly TradeDie[];
  /** The prices in each city, by its square. */
  priceMap: Record<string, readonly TradeGoodsOffer[]>;
  /** The warehouse, by the ids of its holdings. */
  goodsMap: Record<string, StoredGoods>;
}

export interface TradeGoodsOffer {
  goodsId: number;
  curPrice: number;
  /** How the price has changed, in 1/10000. */
  percent: number;
}

export interface TradeEvent {
  /** The city's square. */
  id: number;
  desc: string;
  goods: readonly TradeGoodsOffer[];
}

export interface TradeEventConfig {
  id: number;
  desc: string;
  /** The text key of the city's bubble; empty for none. */
  label_desc: string;
  /** 2 is bad news. */
  citySignType: number;
}

export interface TradeCity {
  citySp: string;
  cityName: string;
}

/** Goods in the warehouse with what a city pays for them. */
export interface TradeHolding extends StoredGoods {
  saleId: string;
  currentPrice: number;
  profitAndLoss: number;
  /** 0.05 is 5%. */
  profitAndLossRate: number;
}

interface TradeConfig {
  coin_itemid: readonly number[];
  /** How many laps there are. */
  dice_round: readonly number[];
  /** How many goods the warehouse holds. */
  bag: readonly number[];
}

/** A stretch of a move, by the square where it ends. */
export interface LatticeReward {
  rewardType: RewardType;
  /** The kind of a die. */
  rewardStep: number;
  rewardArr: readonly ItemAmount[];
  lastLatticeId: number;
}

export enum RewardType {
  coins,
  items,
  die,
  otherItems,
}

export type MoveResult = { latticeRewardMap: Record<string, LatticeReward> };
type Then<T = unknown> = (reply: RouteResponse<T>) => void;

const noState = (): TradeRecord => ({
  curLattice: 1,
  curRound: 1,
  rewardRound: 0,
  curActionCount: 0,
  latticeMap: {},
  eventMap: {},
  diceList: [],
  priceMap: {},
  goodsMap: {},
});

/**
 * The trade game: a figure walks around a ring of squares, in whose cities the player buys and sells. The state follows
 * the player record, also when an answer got lost; the board keeps what a move began with.
 */
@ofPlayer
export class tradeHelper {
  private static state = noState();

  static getSerData(): Readonly<TradeState> {
    return tradeHelper.state;
  }

  /** Shows the player record's state from now on. What it lacks is empty: sold goods and played dice don't come back. */
  static setChangeData(before: TradeState, now: Partial<TradeRecord> = before): void {
    tradeHelper.state = { ...noState(), ...cloneDeep(now) };
  }

  // ---- Requests; the player record has changed by the time they call back

  static enter(data: object, callback: Then): void {
    askOr('game.tradeHandler.enter', data, callback);
  }

  /** Also calls back when it fails, for the board to go on; there is no result then. */
  static move(data: { diceType: number }, callback: Then<MoveResult>): void {
    askOr('game.tradeHandler.move', data, callback, ({ code }) => callback({ code } as RouteResponse<MoveResult>));
  }

  static buy(data: { goodsId: number; num: number }, callback: Then): void {
    askOr('game.tradeHandler.buy', data, callback);
  }

  static sale(data: { goodsDynamicId: string; num: number }, callback: Then): void {
    askOr('game.tradeHandler.sale', data, callback);
  }

  // ---- Laps

  static getTradeConfigureData(key: keyof TradeConfig): readonly number[] {
    return Invoke.Config.getRowAttr('trade_config', 'name', key, 'value') ?? [];
  }

  /** With the one under way. */
  static getLapsLeft(): number {
    return Math.max(0, tradeHelper.lapsAhead() + 1);
  }

  static getLapTotal(): number {
    const extra = Invoke.Config.get('chargePrivilege')?.getRow(0)?.getValFromColName('extra_trade_refresh') ?? 0;
    const [laps = 0] = tradeHelper.getTradeConfigureData('dice_round');
    return laps + (Invoke.userData.is15DayPrivilegeTime() ? extra : 0);
  }

  static canMove(): boolean {
    return tradeHelper.lapsAhead() >= 0;
  }

  private static lapsAhead(): number {
    const { curRound, rewardRound } = tradeHelper.state;
    return (tradeHelper.getTradeConfigureData('dice_round')[0] ?? 0) - curRound + rewardRound;
  }

  /** The hand of this lap. */
  static getTradeDice(): readonly TradeDie[] {
    return tradeHelper.state.diceList;
  }

  // ---- Cities

  static getTradeCityData(id: string): TradeCity {
    return Invoke.Config.getRowInfo('trade_city', 'id', id) ?? { citySp: '', cityName: '' };
  }

  static getEventConfigData(eventId: number): TradeEventConfig | null {
    return Invoke.Config.getRowInfo('trade_event', 'id', eventId);
  }

  /** What goes on in a city, if anything does. */
  static getCityEvent(id: string): TradeEventConfig | null {
    const event = tradeHelper.state.eventMap[id];
    return event ? tradeHelper.getEventConfigData(event.eventId) : null;
  }

  static getValidEventData(): TradeEvent[] {
    return Object.keys(tradeHelper.state.eventMap).flatMap((id) => {
      const event = tradeHelper.getCityEvent(id);
      return event ? { id: Number(id), desc: event.desc, goods: tradeHelper.getOffers(Number(id)) } : [];
    });
  }

  /** What a city sells. */
  static getOffers(city: number): readonly TradeGoodsOffer[] {
    return tradeHelper.state.priceMap[city] ?? [];
  }

  // ---- The warehouse

  /** What a city pays for the goods that the player has; those that it doesn't deal in are left out. */
  static getHoldings(city: number): TradeHolding[] {
    const offers = tradeHelper.getOffers(city);
    return Object.entries(tradeHelper.state.goodsMap).flatMap(([saleId, goods]) => {
      const currentPrice = offers.find(({ goodsId }) => goodsId === goods.goodsId)?.curPrice;
      if (currentPrice === undefined) return [];
      const gain = currentPrice - goods.price;
      return {
        ...goods,
        saleId,
        currentPrice,
        profitAndLoss: gain * goods.num,
        profitAndLossRate: goods.price ? gain / goods.price : 0,
      };
    });
  }

  static getGoodsDatas(): StoredGoods[] {
    return Object.values(tradeHelper.state.goodsMap);
  }

  static getWarehouseCount(): number {
    return sumBy(tradeHelper.getGoodsDatas(), ({ num }) => num);
  }

  static getWarehouseRoom(): number {
    return (tradeHelper.getTradeConfigureData('bag')[0] ?? 0) - tradeHelper.getWarehouseCount();
  }

  // ---- Red dots

  static registerReminder(): void {
    const record = (): Partial<TradeRecord> => Invoke.userData.getUserInfo().tradeData ?? {};
    ReminderProxy.registerCommand(Red.Trade, () => (record().diceList?.length ?? 0) > 0 && hasLaps(record()));
    ReminderProxy.registerCommand(Red.TradeServer, () => (record().rewardRound ?? 0) > 0 && hasLaps(record()));
  }
}

const hasLaps = ({ curRound = 1, rewardRound = 0 }: Partial<TradeRecord>): boolean =>
  curRound <= (tradeHelper.getTradeConfigureData('dice_round')[0] ?? 0) + rewardRound;

ReminderManager.getInstance().add(tradeHelper.registerReminder);
onUserData('tradeData', () => {
  tradeHelper.setChangeData(tradeHelper.getSerData(), Invoke.userData.getUserInfo().tradeData);
  ReminderProxy.changeValue(Red.Trade);
  ReminderProxy.changeValue(Red.TradeServer);
});
