import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { OfferPanel } from '@/economy/recharge/OfferPanel';
import { component, hex, TOGGLED } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { whenDayTurns } from '@/player/whenDayTurns';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { royalSupplyHelper } from './royalSupplyHelper';
import './royalSupplyItem';

const SUPPLIES = [1, 2];

/** The two supplies, and what the chosen one gives on each day. */
@component('royalSupplyPrefab')
export class royalSupplyPrefab extends OfferPanel {
  private supply = 1;

  onLoad(): void {
    this.$ui._toggle1.$Toggle.isChecked = true;
    for (const id of SUPPLIES) {
      const tab = this.$ui[`_toggle${id}`];
      tab.on(TOGGLED, () => this.select(id));
      tab.$Reminder.refreshReminder(Red.royalSupplyTabRed, id);
    }
  }

  onEnable(): void {
    royalSupplyHelper.noteVisit();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.royalSupplyPrefab_update, this.onClaimed, this);
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.onBought, this);
    whenDayTurns(this, () => this.node.activeInHierarchy && royalSupplyHelper.noteVisit());
    super.start();
    this.showNext();
  }

  private select(id: number): void {
    if (id === this.supply) return;
    this.supply = id;
    this.updateUI();
    this.showNext();
  }

  /** Cycles are long: what can be claimed may be far down. */
  private showNext(): void {
    const { receiveDay } = royalSupplyHelper.getDataByRoyalSupplyId(this.supply);
    this.$ui._scrollview.$ScrollViewE.scrollToIndex(receiveDay);
  }

  protected show(): void {
    const { supply } = this;
    const { _btnBuy, _labBuy, _labWarning, _labDay, _bgBlue, _bgYellow, _paper, _scrollview } = this.$ui;
    const isBought = royalSupplyHelper.isBought(supply);
    const day = royalSupplyHelper.getCycleDay(supply);
    const { pay = 0 } = Invoke.Config.getRowInfo('activitySupplyConfig', 'id', supply) ?? {};
    _btnBuy.active = !isBought;
    _labWarning.active = isBought;
    _labDay.active = !isBought && day > 1;
    _labBuy.$i18nLabel.init('10_royalsupply_10001', [priceOf(pay) / 100]);
    _labDay.$i18nLabel.init('11_activity78', [day]);
    _bgBlue.active = supply === 1;
    _bgYellow.active = supply !== 1;
    _paper.active = _labWarning.active || _labDay.active;
    _labWarning.$Label.color = _labDay.$Label.color = hex(supply === 1 ? '#4673d3' : '#ffffff');
    _scrollview.$ScrollViewE.setScrollviewDatas(royalSupplyHelper.getDatasByRoyalSupplyGift(supply));
  }

  private onClaimed(): void {
    this.updateUI();
    for (const id of SUPPLIES) ReminderProxy.changeValue(Red.royalSupplyTabRed, id);
  }

  private onBought(): void {
    TooltipText.i18nShow('4_WARORDER33');
    ReminderProxy.changeValue(Red.royalSupplyRed);
    this.onClaimed();
  }

  _onBtnBuyTouchEnd(): void {
    const pay = Invoke.Config.getRowAttr('activitySupplyConfig', 'id', this.supply, 'pay');
    if (pay) netPayHelper.pay(pay);
  }
}
