/*
 * Shows the offer for a track of the level fund and starts its payment. Whoever opens the dialog
 * works out both amounts of diamonds beforehand; only the price is looked up here, by the product.
 */
import { DIAMOND } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { offerOf } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import type { LevelFundOffer } from './pilotgiftPrefab';

/** Sells a track of the level fund. */
@component('pilotgiftBuy')
export class pilotgiftBuy extends PopupView<LevelFundOffer> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.recharge_succ, () => this.node.destroy(), this);
    super.start();
  }

  protected show({ title, pay, zs1, zs2 }: LevelFundOffer): void {
    const { _lblTitle, _now, _all, _price } = this.$ui;
    _lblTitle.$i18nLabel.init(title);
    _now.$itemIconPrefab.setData({ id: DIAMOND, num: zs1 });
    _all.$itemIconPrefab.setData({ id: DIAMOND, num: zs2 });
    // The price is held in hundredths of what is shown: 1250 appears as 12.5.
    _price.$i18nLabel.init('8_pilotgift_2', [offerOf(pay).price / 100]);
  }

  _onBtnBuyTouchEnd(): void {
    netPayHelper.pay(this.data!.pay);
  }
}
