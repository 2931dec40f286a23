import { clamp } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { netPayHelper } from '@/economy/pay/netPayHelper';
import { UnlockManager } from '../UnlockManager';
import type { ItemAmount } from './ItemAmount';

declare module '@/core/tables' {
  interface Tables {
    rechargeDaily: GiftRow;
    rechargeWeekly: ExtraGiftRow;
    rechargeMonthly: ExtraGiftRow;
  }
}

interface GiftRow {
  id: number;
  /** What is bought: a product of table `pay`. */
  pay: number;
  /** How many times until the next day, week or month. */
  limit_buy: number;
  drop: number;
  packImg: string;
}

interface ExtraGiftRow extends GiftRow {
  /** The feature that adds these items once it is open. */
  extra_system_open: number;
  extra_item: ItemAmount[];
}

/** A gift that is sold for money, as lists of ways to get an item name it. */
export interface Gift {
  id: number;
  drop: number;
  /** The text key of its name. */
  info: string;
  tableName: 'rechargeDaily' | 'rechargeWeekly' | 'rechargeMonthly';
}

const rowOf = ({ id, tableName }: Gift): GiftRow | null => Invoke.Config.getRowInfo(tableName, 'id', id);

/** How many more times the player may buy it. */
export function purchasesLeft(gift: Gift): number {
  const { pay, limit_buy = 0 } = rowOf(gift) ?? {};
  return pay ? clamp(limit_buy - netPayHelper.getBuyNum(pay), 0, limit_buy) : 0;
}

/** In cents. */
export const giftPrice = (gift: Gift): number => Invoke.Config.getRowAttr('pay', 'id', rowOf(gift)?.pay, 'price') ?? 0;

/** What the dialog that sells gifts asks for. */
export function giftOffer(gift: Gift): object {
  const { pay, packImg, drop = 0 } = rowOf(gift) ?? {};
  return {
    payId: pay,
    packImg,
    price: giftPrice(gift),
    levelNum: 1,
    itemList: [...Invoke.Bag.getRewardsByDropGroupId(drop), ...extrasOf(gift)],
    addVipExp: Invoke.Config.getRowAttr('pay', 'id', pay, 'vipExp')?.[0]?.num,
  };
}

function extrasOf({ id, tableName }: Gift): ItemAmount[] {
  if (tableName === 'rechargeDaily') return [];
  const { extra_system_open = 0, extra_item = [] } = Invoke.Config.getRowInfo(tableName, 'id', id) ?? {};
  return UnlockManager.getInstance().isUnlockByCfgId(extra_system_open) ? extra_item : [];
}
