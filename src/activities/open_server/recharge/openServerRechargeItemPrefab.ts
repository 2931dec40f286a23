/*
 * Shows a pack with its day, price and rewards, and turns its PackSort into the two flags that
 * showClaim expects.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { offerOf, priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { type OpenServerRechargeEntry, PackSort } from './openServerRechargeHelper';

/** The pack of a day. */
@component('openServerRechargeItemPrefab')
export class openServerRechargeItemPrefab extends ClaimRow<OpenServerRechargeEntry> {
  protected show({ day, pay, reward, sort }: OpenServerRechargeEntry): void {
    const { _title, _btnBuy, _labPrice, _received, _ahead } = this.$ui;
    const isReceived = sort === PackSort.bought;
    _title.$i18nLabel.init('8_dailySavings_1', [day]);
    _labPrice.$i18nLabel.init(...priceText(offerOf(pay).price));
    // A pack that is still ahead is neither achieved nor received, which leaves _ahead to be
    // shown.
    this.showClaim({ isAchieve: sort === PackSort.onSale, isReceived }, [_btnBuy, _received, _ahead]);
    this.showRewards(reward, isReceived);
  }

  _onBtnBuyTouchEnd(): void {
    // A row without a product has 0 here, and then a tap does nothing.
    if (this.data!.pay) netPayHelper.payIn(this.other, this.data!.pay);
  }
}
