import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import { RechargeTab } from '@/economy/recharge/rechargeTabs';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { DizaView } from '@/ui/screens/DizaView';
import './dailyRechargeItem';
import { dailyRechargeHelper, type RechargeTier } from './dailyRechargeHelper';

/** What a player gets for paying so much today; its data is the place of the amount. */
@component('dailyRecharge1Prefab')
export class dailyRecharge1Prefab extends DizaView<number> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    super.start();
  }

  private get tier(): RechargeTier | undefined {
    return dailyRechargeHelper.getTiers()[this.data ?? 0];
  }

  protected show(): void {
    const { tier } = this;
    if (!tier) return;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(Invoke.Bag.getRewardsByDropGroupId(tier.drop));
    this.showStatus(tier);
  }

  private showStatus({ id, pay }: RechargeTier): void {
    const { _btn_recharg, _ylq, _btn_linqu, _numBg, _title, _num } = this.$ui;
    const claim = dailyRechargeHelper.getClaim(id);
    const missing = claim === undefined ? Math.max(0, pay - dailyRechargeHelper.getPaid()) : 0;
    _btn_recharg.active = _numBg.active = missing > 0;
    _ylq.active = Boolean(claim);
    _btn_linqu.active = !missing && !claim;
    _num.$i18nLabel.init('8_dailyGift_4', [missing / 100]);
    _title.$i18nLabel.init(missing ? '11_activity70' : claim ? '11_activity73' : '11_activity72');
  }

  _onBtn_linquTouchEnd(): void {
    const { id } = this.tier!;
    dailyRechargeHelper.receiveDailyRecharge(id, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      ReminderProxy.changeValue(Red.DailyRecharge);
      ReminderProxy.changeValue(Red.DailyRecharge1, id);
      this.updateUI();
    });
  }

  _onBtn_rechargTouchEnd(): void {
    rechargePrefab.show(RechargeTab.dailyDeals);
  }
}
