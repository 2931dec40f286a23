import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import type { PushedGift } from './specialGiftHelper';

const OVER = '8_upStarGift_15';

/** What is in a gift pack, and until when it can be bought. */
@component('specialGift1')
export class specialGift1 extends DizaView<PushedGift> {
  protected show({ giftid, time }: PushedGift): void {
    const row = Invoke.Config.getRowInfo('giftpush', 'giftid', giftid);
    const { _bg, _labPrice, _labDesc, _labValue, _items, _labTime } = this.$ui;
    if (row) {
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/giftPushBg/bg${row.style}`, _bg.$Sprite);
      _labPrice.$i18nLabel.init('2_halfMoonGift_2', [priceOf(row.payid) / 100]);
      _labDesc.$i18nLabel.init(row.desctext);
      _labValue.$i18nLabel.init('11_activity110', [`+${row.titletext}%`]);
      _items.$ScrollViewE.setScrollviewDatas(explained(row.reward));
    }
    countdown(_labTime, time, {
      words: (left) => ({ str: '11_activity111', params: [TimeTool.getStrHHmmss(left % DAY)] }),
      over: OVER,
      ended: () => this.close(),
    });
  }

  private close(): void {
    Invoke.Event.emit(EventKeyEnum.SPECIALGIFT_CLOSE);
  }

  _onBtnBuyTouchEnd(): void {
    const { giftid, time } = this.data!;
    const pay = Invoke.Config.getRowAttr('giftpush', 'giftid', giftid, 'payid');
    if (time <= Invoke.userData.getServerTime()) TooltipText.i18nShow(OVER);
    else if (pay) netPayHelper.pay(pay);
  }
}
