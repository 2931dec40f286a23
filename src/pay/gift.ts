import type { RechargeOffer } from '@/economy/recharge/rechargeGiftBuy';
import { offerOf } from './GiftBuy';
import { contentsOf, rowOfOffer } from './rechargeRedHelper';

/** A gift that is sold for money, as lists of ways to get an item name it. */
export interface Gift {
  id: number;
  drop: number;
  /** The text key of its name. */
  info: string;
  tableName: 'rechargeDaily' | 'rechargeWeekly' | 'rechargeMonthly';
}

/** In cents. */
export const giftPrice = (gift: Gift): number => offerOf(rowOfOffer(gift).pay).price;

/** What the dialog that sells gifts asks for. */
export function giftOffer(gift: Gift): RechargeOffer {
  const { pay, packImg } = rowOfOffer(gift);
  return { ...offerOf(pay), packImg, levelNum: 1, itemList: contentsOf(gift) };
}
