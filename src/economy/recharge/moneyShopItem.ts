import { component } from '@/engine';
import { rechargeGiftItem } from './rechargeGiftItem';

/** An offer of the money shop. */
@component('moneyShopItem')
export class moneyShopItem extends rechargeGiftItem {}
