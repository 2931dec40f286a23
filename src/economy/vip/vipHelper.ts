import { chunk, sortBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';
import { ActivityType } from '@/timed/activityTypes';
import { RechargeTab, rechargePanel } from '../recharge/rechargeTabs';

declare module '@/player/userData' {
  interface VipRow {
    /** What is told of the level: the id of a right, its value and whether it is new, then the next one. */
    client_right: readonly number[];
    /** The experience that it takes in all. */
    pay: number;
  }
}

declare module '@/core/tables' {
  interface Tables {
    vipRight: { id: number; pay: string };
    vipPack: {
      id: number;
      limit_vip: number;
      cost: readonly ItemAmount[];
      origin_price: readonly ItemAmount[];
      drop: number;
    };
  }
}

export interface VipRight {
  shownew: number;
  i18nStr: string;
  i18nParams: string[];
  /** The level has raised it. */
  isUp: boolean;
}

const PANEL = 'mainScene/prefabs/rechargePrefab/vipPrefab/vipPrefab';
rechargePanel(RechargeTab.vip, PANEL);
activityPanel(ActivityType.VIP, PANEL);
activityReds[ActivityType.VIP] = Red.vipReceive;

/** New rights first. */
export function getVipRights(level: number, isUp = false): VipRight[] {
  const told = Invoke.Config.getRowAttr('vip', 'id', level, 'client_right', true, true) || [];
  const rights = chunk(told, 3).map(([id = 0, value = 0, shownew = 0]) => ({ id, value, shownew }));
  return sortBy(rights, [({ shownew }) => (shownew ? 0 : 1), 'id']).map(({ id, value, shownew }) => ({
    shownew,
    i18nStr: Invoke.Config.getRowAttr('vipRight', 'id', id, 'pay') ?? '',
    i18nParams: [`${value}`],
    isUp,
  }));
}

export const isPackBought = (packId: number): boolean =>
  (Invoke.userData.getUserInfo().commonCountData?.vipReceiveList ?? []).includes(packId);

/** The price, in the currency of the former one. */
export function packCost(packId: number): ItemAmount {
  const { cost, origin_price } = Invoke.Config.getRowInfo('vipPack', 'id', packId)!;
  return { id: origin_price[0].id, num: cost[0]?.num ?? 0 };
}

function canBuyPack(packId: number): boolean {
  const { id, num } = packCost(packId);
  const level = Invoke.Config.getRowAttr('vipPack', 'id', packId, 'limit_vip') ?? 0;
  return !isPackBought(packId) && Invoke.userData.getVip().vip >= level && Invoke.Bag.getPropertyCount(id) >= num;
}

const packIds = (): number[] => Invoke.Config.getRowInfos('vipPack').map(({ id }) => Number(id));

/** Whether a pack waits that one of these levels brings. */
export const hasPackWithin = (lowest: number, highest: number): boolean =>
  Invoke.Config.getRowInfos('vipPack').some(
    ({ id, limit_vip }) => limit_vip >= lowest && limit_vip <= highest && canBuyPack(id),
  );

/** The activity's dot asks with its own id, which is no pack's. */
ReminderProxy.registerCommand(Red.vipReceive, (packId?: number) => {
  const ids = packIds();
  return Number(packId && ids.includes(packId) ? canBuyPack(packId) : ids.some(canBuyPack));
});
recountWith('vip', Red.vipReceive);
recountWith('commonCountData', Red.vipReceive);
