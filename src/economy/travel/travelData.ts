import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager, type PlainEvent } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { onBagData, onUserData } from '@/net/loginData';
import '@/bag/BagManager';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import { type TravelGradeRow, travelSetting } from './travelTables';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.TRAVEL_DICK_NUM_UPDATE]: [type: number];
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    travelData: TravelInfo;
  }
}

export interface TravelBlock {
  blockId: number;
  pos_x: number;
  pos_y: number;
  eventType: number;
  /** The way splits here. */
  isFork?: boolean | number;
  /** The branch of the way. */
  lineId: number;
}

export interface TravelBlessInfo {
  blessId: number;
  /** The number in its description. */
  value1: number;
}

export interface TravelGoods {
  /** The row in `kingdom_travel_trader`, and the server's id of the offer. */
  id: number;
  goodsId: number | string;
  /** 0 while it can be bought. */
  isBuy: number;
}

/** What the server keeps of the player's travels. */
export interface TravelInfo {
  curBlockId: number;
  /** The squares that the client knows, by their ids. */
  blockMap: Record<string, TravelBlock>;
  lv: number;
  exp: number;
  /** The levels whose reward was taken. */
  lvRewardArr: number[];
  /** The way to the next pits. */
  point: number;
  /** The rewards of an opened pit among which the player has yet to choose. */
  treasureArr: number[];
  blessMap: Record<string, TravelBlessInfo>;
  /** By the event, "_" and a serial. */
  storeMap: Record<string, TravelGoods>;
  buyCount: number;
  /** When free dice were given last. */
  flushTime: number;
  /** The steps that are left where the way splits. */
  reserveStep: number;
}

export interface TravelPitInfo {
  lightNum: number;
  cellNum: number;
  pitNum: number;
  goNum: number;
  leftNum: number;
}

export const TRAVEL = 1061;
const HALF_DAY = 43_200_000;

/** When free dice come: today's two times, and the next day's first. */
function freeDiceTimes(): [morning: number, noon: number, night: number] {
  const morning = Invoke.userData.getServerMoment().startOf('day').valueOf();
  return [morning, morning + HALF_DAY, morning + 2 * HALF_DAY];
}

const SPECIAL = 1;

/** What can be read from the record of the travels. */
export class travelData {
  /** One is thrown, the other goes as far as the player likes. */
  static readonly normalDickId = 21;
  static readonly specialDickId = 16;

  private static get record(): Partial<TravelInfo> {
    return Invoke.userData.getUserInfo().travelData ?? {};
  }

  // ---- Dice

  static getOwnDickNum(kind: number): number {
    return Invoke.Bag.getPropertyCount(kind === SPECIAL ? travelData.specialDickId : travelData.normalDickId);
  }

  static getDickBuyLimit(): number {
    return (travelSetting('dice_buy_num') ?? 0) - (travelData.record.buyCount ?? 0);
  }

  /** Free ones wait for whoever enters: they come twice a day. */
  static areFreeDiceDue(): boolean {
    const [morning, noon] = freeDiceTimes();
    const due = Invoke.userData.getServerTime() < noon ? morning : noon;
    return (travelData.record.flushTime ?? 0) < due;
  }

  /** There are dice, or free ones wait. */
  static haveNormalDickRed(): number {
    if (!UnlockManager.getInstance().isUnlockByCfgId(TRAVEL)) return 0;
    return travelData.getOwnDickNum(0) > 0 || travelData.areFreeDiceDue() ? 1 : 0;
  }

  // ---- The level

  private static get grade(): TravelGradeRow | null {
    return Invoke.Config.getRowInfo('kingdom_travel_grade', 'lv', travelData.record.lv ?? 1);
  }

  static getGradeMaxExp(): number {
    return travelData.grade?.exp ?? 0;
  }

  static getGradeDesc(): string {
    return travelData.grade?.desc ?? '';
  }

  static isShowAuto(): boolean {
    return Boolean(travelData.grade?.automatic);
  }

  static hasLevelUpReward(): boolean {
    const { lv = 1, lvRewardArr = [] } = travelData.record;
    return lv > 1 && !lvRewardArr.includes(lv);
  }

  // ---- The board

  static getCurrentBlockInfo(): TravelBlock | undefined {
    return travelData.getBlockMap()[travelData.record.curBlockId ?? 0];
  }

  static isForkChoice(): boolean {
    return Boolean(travelData.getCurrentBlockInfo()?.isFork);
  }

  /** The squares that the client knows, by their ids. */
  static getBlockMap(): Readonly<Record<string, TravelBlock>> {
    return travelData.record.blockMap ?? {};
  }

  static getReserveStep(): number {
    return travelData.record.reserveStep ?? 0;
  }

  static getBlessDataById(id: number): TravelBlessInfo | undefined {
    return travelData.record.blessMap?.[id];
  }

  /** The rewards of an opened pit, of which one is the player's. */
  static getTreasures(): readonly number[] {
    return travelData.record.treasureArr ?? [];
  }

  /** An open pit has yet to give its reward: it counts as one more, with all of its lamps. */
  static getPitInfo(): TravelPitInfo {
    const { point = 0, treasureArr = [] } = travelData.record;
    const ofStep = travelSetting('pit_dice_count') ?? 1;
    const ofLamp = travelSetting('pit_dice_count_num') ?? 1;
    const cellNum = travelSetting('pit_open_count') ?? 1;
    const isOpen = treasureArr.length > 0;
    const goNum = ofLamp / ofStep;
    const lamps = point / ofLamp;
    return {
      lightNum: isOpen ? cellNum : Math.min(lamps, cellNum),
      cellNum,
      pitNum: Math.floor(lamps / cellNum) + (isOpen ? 1 : 0),
      goNum,
      leftNum: goNum - (point % goNum),
    };
  }

  // ---- Traders

  static isShowTravelTraderButton(): boolean {
    return Object.keys(travelData.record.storeMap ?? {}).length > 0;
  }

  static getStoreList(): [TravelGoods][] {
    return Object.values(travelData.record.storeMap ?? {}).map((goods) => [goods]);
  }

  /** What the trader of an event offers, the last first. */
  static getStoreNewItemList(eventId: number): [TravelGoods][] {
    return Object.entries(travelData.record.storeMap ?? {})
      .filter(([key]) => Number(key.split('_')[0]) === eventId)
      .map(([, goods]): [TravelGoods] => [goods])
      .reverse();
  }

  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.TRAVEL_DICK, travelData.haveNormalDickRed);
  }
}

/** What screens hear of a change, by the parts of the record that it may touch. */
const NEWS: readonly [keys: readonly (keyof TravelInfo)[], event: PlainEvent][] = [
  [['point', 'treasureArr'], Event.TRAVEL_POINT_UPDATE],
  [['blessMap'], Event.TRAVEL_BLESS_UPDATE],
  [['storeMap'], Event.TRAVEL_STORE_UPDATE],
  [['lv'], Event.TRAVEL_UPDATE_AUTO_IS_SHOW],
  [['exp', 'lv'], Event.TRAVEL_EXP_UPDATE],
  [['blockMap'], Event.TRAVEL_BLOCK_UPDATE],
];

ReminderManager.getInstance().add(travelData.registerReminder);
recountWhenDue('travelData', freeDiceTimes, Red.TRAVEL_DICK);
onUserData('travelData', (delta, isChange) => {
  ReminderProxy.changeValue(Red.TRAVEL_DICK);
  if (!isChange) return;
  for (const [keys, event] of NEWS) if (keys.some((key) => key in delta)) EventManager.Event.emit(event);
});
onBagData('propMap', (changed) => {
  if (travelData.normalDickId in changed) {
    EventManager.Event.emit(Event.TRAVEL_DICK_NUM_UPDATE, 0);
    ReminderProxy.changeValue(Red.TRAVEL_DICK);
  }
  if (travelData.specialDickId in changed) EventManager.Event.emit(Event.TRAVEL_DICK_NUM_UPDATE, SPECIAL);
});
