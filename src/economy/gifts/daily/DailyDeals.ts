import { OfferPanel } from '@/economy/recharge/OfferPanel';
import { netPayHelper } from '@/pay/netPayHelper';
import { dailyGiftHelper } from './dailyGiftHelper';

/** The base of what shows the daily deals, and sells them together for less. */
export abstract class DailyDeals extends OfferPanel {
  /** The text key of what the packs cost one by one. */
  protected abstract readonly sumKey: string;

  protected show(): void {
    const { _scrollview, _receive_node, _label1, _label2 } = this.$ui;
    const { price, sum } = dailyGiftHelper.getBundle();
    _scrollview.$ScrollViewE.setScrollviewDatas(dailyGiftHelper.getDeals());
    _receive_node.active = dailyGiftHelper.isBundleOffered();
    _label1.$i18nLabel.init('8_dailyGift_4', [price / 100]);
    _label2.$i18nLabel.init(this.sumKey, [sum / 100]);
  }

  _onBtn_receiveTouchEnd(): void {
    if (dailyGiftHelper.isBundleOffered()) netPayHelper.pay(dailyGiftHelper.getBundle().pay);
  }
}
