import { maxBy, sortBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageName } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { onLoginEnd } from '@/net/loginSteps';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { JumpManager } from '@/player/JumpManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { RechargeTab, rechargePanel } from '../recharge/rechargeTabs';

declare module '@/core/tables' {
  interface Tables {
    skinShopConfig: Omit<SkinGoods, 'isBuy'>;
  }
}

declare module '@/fleet/carrier/skin/captainSkinHelper' {
  interface PlayerSkinData {
    /** How often each offer of the skin shop was bought. */
    buyMap?: Record<string, number>;
  }
}

export enum SkinType {
  unit = 1,
  player,
}

/** An offer of the skin shop. */
export interface SkinGoods {
  id: number;
  /** The product; 0 for free skins. */
  pay: number;
  goods: readonly ItemAmount[];
  goods_show: readonly ItemAmount[];
  skin_type: SkinType;
  skin_id: number;
  goods_pic: number;
  sort: number;
  /** From when it is shown at the top, and the day on which it goes: three numbers each. */
  extra_sort: readonly number[];
  info: string;
  limit_buy: number;
  hero_id: number;
  /** Bought, or for sale though the player has the skin already. */
  isBuy: boolean;
}

const EMPTY: SkinGoods = {
  id: 0,
  pay: 0,
  goods: [],
  goods_show: [],
  skin_type: 0 as SkinType,
  skin_id: 0,
  goods_pic: 0,
  sort: 0,
  extra_sort: [],
  info: '',
  limit_buy: 0,
  hero_id: 0,
  isBuy: false,
};

rechargePanel(RechargeTab.skins, 'mainScene/prefabs/rechargePrefab/skinShop/skinShopPrefab');

/** Skins for money: what is offered, what of it is new to the player, and a battle to try them in. */
@ofPlayer
export class skinShopMgr {
  /** When the player last saw the shop, in milliseconds; 0 if that was before the present skin at the top. */
  private static recordTime = 0;

  static isCfgOpen(): boolean {
    return Invoke.Config.getRowInfo('rechargeShopConfig', 'id', RechargeTab.skins, true) !== null;
  }

  // ---- What is offered

  static getGoodsList(): SkinGoods[] {
    const { buyMap = {}, heroSkinList = [], unlockList = [] } = Invoke.userData.getUserInfo().playerSkinData ?? {};
    return Invoke.Config.getRowInfos('skinShopConfig').map((row) => {
      const filled = Object.fromEntries(Object.entries(row).filter(([, cell]) => cell !== ''));
      // It may have come from another offer, or from elsewhere: nobody pays for it again.
      const isOwned = (row.skin_type === SkinType.unit ? heroSkinList : unlockList).includes(row.skin_id);
      return { ...EMPTY, ...filled, isBuy: (buyMap[row.id] ?? 0) > 0 || (Boolean(row.pay) && isOwned) };
    });
  }

  /** Those that the player doesn't have come first. */
  static getNormalGoods(): SkinGoods[] {
    const goods = skinShopMgr.getGoodsList().filter(({ extra_sort }) => extra_sort.length === 0);
    return sortBy(goods, [({ isBuy }) => Number(isBuy), 'sort']);
  }

  /** The skin at the top; there may be none. */
  static getSelectGood(): SkinGoods | undefined {
    const now = Invoke.userData.getServerTime();
    const shown = skinShopMgr.getGoodsList().filter(({ extra_sort }) => {
      const [start, end] = timesOf(extra_sort);
      return extra_sort.length === 6 && start <= now && now < end;
    });
    return maxBy(shown, ({ sort }) => sort);
  }

  // ---- What is new

  static skinShopFreeRed(offerId?: number): number {
    if (!skinShopMgr.isCfgOpen()) return 0;
    const isFree = ({ id, pay, isBuy }: SkinGoods) => !pay && !isBuy && (!offerId || id === offerId);
    return Number(skinShopMgr.getGoodsList().some(isFree));
  }

  static skinShopBannerRed(): number {
    return Number(skinShopMgr.isCfgOpen() && skinShopMgr.recordTime === 0);
  }

  static readRecordTime(): void {
    skinShopMgr.recordTime = StorageEx.getInt(StorageName.SKINSHOP, 0);
    const shown = skinShopMgr.getSelectGood();
    if (!shown || !skinShopMgr.recordTime) return;
    const [start, end] = timesOf(shown.extra_sort);
    if (skinShopMgr.recordTime < start || skinShopMgr.recordTime > end) skinShopMgr.record(0);
  }

  static saveRecordTime(): void {
    skinShopMgr.record(Invoke.userData.getServerTime());
  }

  private static record(time: number): void {
    skinShopMgr.recordTime = time;
    StorageEx.set(StorageName.SKINSHOP, time);
    ReminderProxy.changeValue(Red.SkinShopNew);
  }

  // ---- Trying a skin

  static showSimBattle({ skin_type, skin_id }: SkinGoods): void {
    if (skin_type === SkinType.unit) JumpManager.cmdOpen(`trySkin,${skin_id}`);
  }

  static battle(data: object, ok: (reply: RouteResponse) => void, fail: (reply: RouteResponse) => void): void {
    askOr('game.commonViewHandler.heroSkinDemonstration', data, ok, fail);
  }
}

function timesOf(days: readonly number[]): [start: number, end: number] {
  const at = (day: readonly number[]) => Invoke.userData.getActivityTime([...day, 0, 0]);
  return days.length === 6 ? [at(days.slice(0, 3)), at(days.slice(3))] : [0, 0];
}

ReminderProxy.registerCommand(Red.SkinShopFree, skinShopMgr.skinShopFreeRed);
ReminderProxy.registerCommand(Red.SkinShopNew, skinShopMgr.skinShopBannerRed);
Invoke.Event.on(EventKeyEnum.change_userData, ({ playerSkinData }) => {
  if (playerSkinData?.buyMap) ReminderProxy.changeValue(Red.SkinShopFree);
});
onLoginEnd(skinShopMgr.readRecordTime);
