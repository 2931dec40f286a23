import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageName } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';

const SCREEN = 'mainScene/prefabs/ActivityPrefab/firstPay/firstPay';
const FEATURE = 21;
/** The hour of the device's day at which the pop-up may come again. */
const AGAIN_AT = 5;

/** Whether some gift for first purchases is left. */
export function isFirstPayOpen(): boolean {
  const { fristRechargeData = {} } = Invoke.userData.getUserInfo();
  let isOpen = false;
  Invoke.Config.forEachTable('fristRecharge', (row) => {
    const drops = row.getValFromColName('drop', true)?.length ?? 0;
    const claimed = fristRechargeData[row.getValFromColName('id')]?.exchargeArr?.length ?? 0;
    isOpen ||= drops === 0 || claimed < drops;
  });
  return isOpen;
}

/** The gifts for a player's first payments: some come at once, others day by day. */
@ofPlayer
export class firstPayHelper {
  private static isHeard = false;

  static receiveFristCharge(id: number, done: (rewards: ItemAmount[]) => void): void {
    Invoke.Net.request<{ rewards: ItemAmount[] }>('game.userHandler.receiveFristCharge', { id }, ({ code, result }) => {
      if (code === 200) done(result?.rewards ?? []);
    });
  }

  static isExistEnableReceive(): boolean {
    return Invoke.Config.getRowInfos('fristRecharge').some(({ id }) => firstPayHelper.isEnableReceive(id));
  }

  /** Whether the player has paid for all of them; what is left comes by itself. */
  static isAllPaid(): boolean {
    const { payTotalAmount = 0 } = Invoke.userData.getUserInfo();
    return Invoke.Config.getRowInfos('fristRecharge').every(({ pay }) => payTotalAmount >= pay);
  }

  /** Whether the gift, or its next day, can be claimed. */
  static isEnableReceive(id: number): boolean {
    return firstPayHelper.getClaimed(id) < firstPayHelper.getReached(id);
  }

  static getClaimed(id: number): number {
    return Invoke.userData.getUserInfo().fristRechargeData?.[id]?.exchargeArr?.length ?? 0;
  }

  /** How many parts of a gift are due; none before the player has paid enough. */
  static getReached(id: number): number {
    const { payTotalAmount = 0, fristRechargeData } = Invoke.userData.getUserInfo();
    const { pay = 0, drop = [] } = Invoke.Config.getRowInfo('fristRecharge', 'id', id) ?? {};
    if (payTotalAmount < pay) return 0;
    const time = fristRechargeData?.[id]?.time;
    return drop.length > 1 && time ? Math.min(drop.length, firstPayHelper.getDay(time)) : drop.length;
  }

  /** Begun days count. */
  static getDay(time: number): number {
    return Math.ceil((Invoke.userData.getServerTime() - time) / DAY);
  }

  // ---- The pop-up that reminds the player of them once a day

  static addEvents(): void {
    Invoke.Event.on(EventKeyEnum.open_firstPay, firstPayHelper.remind);
  }

  static getTime(): number {
    return StorageEx.getInt(keyOf(), 0);
  }

  private static remind(): void {
    if (firstPayHelper.isHeard) return;
    firstPayHelper.isHeard = true;
    if (!isFirstPayOpen() || !UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) return;
    if (Invoke.userData.getServerTime() >= firstPayHelper.getTime()) firstPayHelper.popUp();
  }

  /** Comes when the player is free; that day it doesn't come by itself again. */
  static popUp(): void {
    const opened = (): void => {
      const again = new Date(Invoke.userData.getServerTime()).setHours(AGAIN_AT, 0, 0, 0) + DAY;
      StorageEx.set(keyOf(), again);
    };
    PopupManager.getInstance().addScreen(PopupType.firstPay, SCREEN, { opened });
  }
}

const keyOf = (): string => `${Invoke.userData.getUserInfo().userId}${StorageName.FIRSTPAY}`;

firstPayHelper.addEvents();
ReminderProxy.registerCommand(Red.FristPayRed, () => Number(firstPayHelper.isExistEnableReceive()));
Invoke.Event.on(EventKeyEnum.change_fristRechargeData, () => ReminderProxy.changeValue(Red.FristPayRed));
Invoke.Event.on(EventKeyEnum.recharge_succ, () => ReminderProxy.changeValue(Red.FristPayRed));
