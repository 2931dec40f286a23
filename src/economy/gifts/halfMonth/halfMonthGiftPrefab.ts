import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { offerOf, priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import { inFront } from '@/ui/screens/inFront';
import { openScreen } from '@/ui/screens/openScreen';
import { DayMode, halfMonthGiftHelper, type Pack } from './halfMonthGiftHelper';
import type { halfMonthGiftPreview } from './halfMonthGiftPreview';
import { halfMonthGiftPreviewScrollview } from './halfMonthGiftPreviewScrollview';

const PREVIEW = 'mainScene/prefabs/ActivityPrefab/halfMonthGift/halfMonthGiftPreview';
const PACKS: readonly Pack[] = [1, 2];

type Kind = ActivityType.halfMoonGiftBag;

/** The two packs for half a month, day by day. */
@component('halfMonthGiftPrefab')
export class halfMonthGiftPrefab extends ActivityPanel<Kind> {
  protected readonly drawsAtReturn = true;

  start(): void {
    Invoke.Event.on(EventKeyEnum.HalfMonthGift_receive, inFront(this, this.receive), this);
    super.start();
  }

  protected opened(activity: ActivityInfo<Kind>): void {
    this.markOpened(activity);
  }

  protected show({ dataList }: ActivityInfo<Kind>): void {
    halfMonthGiftHelper.setActivityData(this.state, this.activityId);
    this.showTimeLeft(this.$ui._timeCoutdown);
    for (const pack of PACKS) {
      const isBought = halfMonthGiftHelper.isBought(pack);
      this.$ui[`_btnBuy${pack}`].active = !isBought;
      this.$ui[`_bought${pack}`].active = isBought;
      this.$ui[`_labPrice${pack}`].$i18nLabel.init(...priceText(offerOf(dataList.packPay[pack - 1]).price));
      const list = this.$ui[`_days${pack}`].getComponent(halfMonthGiftPreviewScrollview)!;
      list.setData(halfMonthGiftHelper.getListedDays(pack), DayMode.live, pack);
    }
  }

  private receive(args: { pack: Pack; id: number; index: number }): void {
    claim(this.activityId, args);
  }

  private buy(pack: Pack): void {
    const payId = this.activity?.dataList.packPay[pack - 1];
    if (payId) netPayHelper.payIn(this.activityId, payId);
  }

  _onBtnBuy1TouchEnd(): void {
    this.buy(1);
  }

  _onBtnBuy2TouchEnd(): void {
    this.buy(2);
  }

  _onBtnPreview1TouchEnd(): void {
    openScreen<halfMonthGiftPreview>(PREVIEW, 'Canvas', 1);
  }

  _onBtnPreview2TouchEnd(): void {
    openScreen<halfMonthGiftPreview>(PREVIEW, 'Canvas', 2);
  }
}
