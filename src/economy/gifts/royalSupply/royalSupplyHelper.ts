import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { RechargeTab, rechargePanel } from '@/economy/recharge/rechargeTabs';
import { ask } from '@/net/ask';
import { getOpenServerDay } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';

declare module '@/core/tables' {
  interface Tables {
    /** The supplies: their products, and after how many days of the server they begin anew. */
    activitySupplyConfig: { id: number; pay: number; reset_time: number };
    /** What they give on each day. */
    activitySupply: SupplyDay;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    royalSupplyData: Record<string, SupplyRecord>;
  }
}

export interface SupplyDay {
  id: number;
  days: number;
  drop: ItemAmount[];
}

interface SupplyRecord {
  id: number;
  /** When it was bought; 0 before. */
  startTime: number;
  /** The last day that was claimed. */
  receiveDay: number;
}

const visitKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_royalsupply`;
const today = (): number => getOpenServerDay(Invoke.userData.getGameId());

/** The supplies: once bought, they give something on every day of a cycle. */
export class royalSupplyHelper {
  static getDataByRoyalSupplyId(id: number): SupplyRecord {
    return Invoke.userData.getUserInfo().royalSupplyData?.[id] ?? { id, startTime: 0, receiveDay: 0 };
  }

  static getDatasByRoyalSupplyGift(id: number): SupplyDay[] {
    return Invoke.Config.getRowInfos('activitySupply', 'id', id);
  }

  static isBought(id: number): boolean {
    return royalSupplyHelper.getDataByRoyalSupplyId(id).startTime > 0;
  }

  /** The day of the supply's cycle. */
  static getCycleDay(id: number, day = today()): number {
    return day % (Invoke.Config.getRowAttr('activitySupplyConfig', 'id', id, 'reset_time') || 1);
  }

  /** Claims all days that are due. */
  static receiveRoyalSupply(data: { id: number }, done: (rewards?: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[] }>('game.userHandler.receiveRoyalSupply', data, (result) => {
      done(result?.rewards);
      ReminderProxy.changeValue(Red.royalSupplyRed);
    });
  }

  /** The red dot waits for a visit on each day of the server. */
  static noteVisit(): void {
    StorageEx.set(visitKey(), today());
    ReminderProxy.changeValue(Red.royalSupplyRed);
  }

  /** A supply that isn't bought calls the player once in its cycle's days. */
  static chkRoyalSupplyRed(): number {
    const visit = StorageEx.getInt(visitKey(), 0);
    const calls = ({ id }: { id: number }): boolean => {
      if (royalSupplyHelper.isBought(id)) return royalSupplyHelper.chkRoyalSupplyRedTab(id) === 1;
      return !visit || royalSupplyHelper.getCycleDay(id) > royalSupplyHelper.getCycleDay(id, visit);
    };
    return Number(Invoke.Config.getRowInfos('activitySupplyConfig').some(calls));
  }

  static chkRoyalSupplyRedTab(id: number): number | undefined {
    if (!royalSupplyHelper.isBought(id)) return undefined;
    const { receiveDay } = royalSupplyHelper.getDataByRoyalSupplyId(id);
    return Number(receiveDay < royalSupplyHelper.getCycleDay(id));
  }

  static chkRoyalSupplyRedTabItem({ id, day }: { id: number; day: number }): number | undefined {
    if (!royalSupplyHelper.isBought(id)) return undefined;
    const { receiveDay } = royalSupplyHelper.getDataByRoyalSupplyId(id);
    return Number(day <= royalSupplyHelper.getCycleDay(id) && day > receiveDay);
  }
}

const PANEL = 'mainScene/prefabs/ActivityPrefab/royalSupply/royalSupplyPrefab';
rechargePanel(RechargeTab.royalSupply, PANEL);
activityPanel(ActivityType.royalSupply, PANEL);
activityReds[ActivityType.royalSupply] = Red.royalSupplyRed;

// What was bought is due, whether the events are open or not.
ReminderProxy.registerCommand(Red.royalSupplyRed, royalSupplyHelper.chkRoyalSupplyRed);
ReminderProxy.registerCommand(Red.royalSupplyTabRed, royalSupplyHelper.chkRoyalSupplyRedTab);
ReminderProxy.registerCommand(Red.royalSupplyTabItemRed, royalSupplyHelper.chkRoyalSupplyRedTabItem);
