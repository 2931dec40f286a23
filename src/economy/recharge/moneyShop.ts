import { component } from '@/engine';
import { getRechargeGiftListByTableName } from '@/pay/rechargeOffers';
import './moneyShopItem';
import { OfferPanel } from './OfferPanel';

/** Offers for money, as a part of another screen. */
@component('moneyShop')
export class moneyShop extends OfferPanel {
  protected show(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(getRechargeGiftListByTableName('moneyShop'));
  }
}
