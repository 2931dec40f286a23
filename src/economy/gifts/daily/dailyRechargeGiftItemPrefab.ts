import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import { DizaView } from '@/ui/screens/DizaView';
import { type DailyDeal, DealType, dailyGiftHelper } from './dailyGiftHelper';

/** A daily deal. */
@component('dailyRechargeGiftItemPrefab')
export class dailyRechargeGiftItemPrefab extends DizaView<DailyDeal> {
  protected show({ id, drop, pay, type }: DailyDeal): void {
    const { _scrollview, _label } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(explained(Invoke.Bag.getRewardsByDropGroupId(drop)));
    if (type === DealType.free) _label.$i18nLabel.init('8_dailyGift_1');
    else _label.$i18nLabel.init('8_dailyGift_4', [priceOf(pay) / 100]);
    this.showTaken(dailyGiftHelper.isTaken(id));
  }

  private showTaken(isTaken: boolean): void {
    const { _img_red, _imgNullBg, _btn_receive } = this.$ui;
    _imgNullBg.active = isTaken;
    _btn_receive.active = !isTaken;
    _img_red.active = !isTaken && this.data!.type === DealType.free;
  }

  _onBtn_receiveTouchEnd(): void {
    const deal = this.data!;
    if (dailyGiftHelper.isTaken(deal.id)) return;
    if (deal.type === DealType.free) {
      dailyGiftHelper.receiveDailyDeal(deal.id, (rewards) => this.onReceived(deal, rewards));
    } else netPayHelper.pay(deal.pay);
  }

  private onReceived(deal: DailyDeal, getItemList?: ItemAmount[]): void {
    getItems.show({ getItemList });
    if (this.node.isValid && this.data?.id === deal.id) this.showTaken(true);
  }
}
