import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { offerOf, priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import '@/bag/itemIconPrefab';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import './openspecialGiftItem';
import { openWeekGiftHelper } from './openWeekGiftHelper';

/** A card that gives a lot at once, and more by mail. */
@component('openWeekGift2')
export class openWeekGift2 extends ActivityPanel<ActivityType.weekGift2> {
  protected show(): void {
    const card = openWeekGiftHelper.getCard(this.activityId);
    if (!card) return;
    const { _best, _now, _mail, _btn_buy, _buy_text, _btn_buy1, _timeCoutdown } = this.$ui;
    _best.$ScrollViewE.setScrollviewDatas(card.show);
    _now.$ScrollViewE.setScrollviewDatas(explained(card.drop));
    _mail.$ScrollViewE.setScrollviewDatas(explained(card.maildrop));
    _buy_text.$i18nLabel.init(...priceText(offerOf(card.payid).price));
    _btn_buy1.active = openWeekGiftHelper.isCardBought(this.activityId);
    _btn_buy.active = !_btn_buy1.active;
    const end = openWeekGiftHelper.getLevelTime2(this.activityId);
    countdown(_timeCoutdown, end, { keys: DAYS_LEFT, over: '8_upStarGift_15' });
  }

  _onBtn_buyTouchEnd(): void {
    const { payid } = openWeekGiftHelper.getCard(this.activityId) ?? {};
    if (payid) netPayHelper.payIn(this.activityId, payid);
  }
}
