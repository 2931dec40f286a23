import { clamp } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RechargeOffer } from '@/economy/recharge/rechargeGiftBuy';
import { UnlockManager } from '@/player/UnlockManager';
import { offerOf } from './GiftBuy';
import { netPayHelper } from './netPayHelper';
import type { OfferRow } from './rechargeOffers';

/** A gift that is sold for money, as lists of ways to get an item name it. */
export interface Gift {
  id: number;
  drop: number;
  /** The text key of its name. */
  info: string;
  tableName: 'rechargeDaily' | 'rechargeWeekly' | 'rechargeMonthly';
}

const rowOf = ({ id, tableName }: Gift): OfferRow | null => Invoke.Config.getRowInfo(tableName, 'id', id);

/** How many more times the player may buy it. */
export function purchasesLeft(gift: Gift): number {
  const { pay, limit_buy = 0 } = rowOf(gift) ?? {};
  return pay ? clamp(limit_buy - netPayHelper.getBuyNum(pay), 0, limit_buy) : 0;
}

/** In cents. */
export const giftPrice = (gift: Gift): number => Invoke.Config.getRowAttr('pay', 'id', rowOf(gift)?.pay, 'price') ?? 0;

/** What the dialog that sells gifts asks for. */
export function giftOffer(gift: Gift): RechargeOffer {
  const { pay = 0, packImg, drop = 0 } = rowOf(gift) ?? {};
  return {
    ...offerOf(pay),
    packImg,
    levelNum: 1,
    itemList: [...Invoke.Bag.getRewardsByDropGroupId(drop), ...extrasOf(gift)],
  };
}

function extrasOf({ id, tableName }: Gift): ItemAmount[] {
  if (tableName === 'rechargeDaily') return [];
  const { extra_system_open = 0, extra_item = [] } = Invoke.Config.getRowInfo(tableName, 'id', id) ?? {};
  return UnlockManager.getInstance().isUnlockByCfgId(extra_system_open) ? extra_item : [];
}
