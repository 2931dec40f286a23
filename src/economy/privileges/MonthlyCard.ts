/*
 * Draws a card from two sources: its row in `chargePrivilege2` and the player's record from
 * `newPrivilegeHelper`. Changed player data, a timer, the end of the countdown and the server's
 * replies all lead to `updateUI`, which hides the state nodes and then shows those that fit.
 * Subclasses supply the card's id and nodes and pass taps on their claim buttons to `claim`; the
 * button for activating has the same name in both cards and is handled here.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import type { Node } from '@/engine';
import '@/bag/itemIconPrefab';
import type { RewardsReply } from '@/pay/netPayHelper';
import { newPrivilegeHelper, type PrivilegeRecord } from '@/pay/newPrivilegeHelper';
import { Diza } from '@/ui/screens/Diza';
import { countdown } from '@/ui/widgets/countdown';
import { rechargePrefab } from '../recharge/rechargePrefab';
import { RechargeTab } from '../recharge/rechargeTabs';

const MINUTE = 60;

/**
 * The base of the monthly cards: players earn them by paying enough, activate them, and then claim a reward every day.
 * The screen names the nodes.
 */
export abstract class MonthlyCard extends Diza {
  protected abstract readonly card: number;
  protected abstract readonly nodes: { claim: Node; claimed: Node; activate: Node; days: Node; rewards: Node };

  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    this.updateUI();
    // `showInForce` fixes the number of days when it draws, so a card left open needs redrawing to
    // count down.
    this.schedule(this.updateUI, MINUTE);
  }

  updateUI(): void {
    // A reply to `claim` or `activate` may arrive after the card was closed.
    if (!this.node.isValid) return;
    // `data` is an amount in cents here, while rows sold directly keep a product id in the same
    // column.
    const { day_drop, data = 0 } = Invoke.Config.getRowInfo('chargePrivilege2', 'id', this.card) ?? {};
    const items = explained(day_drop || []);
    this.nodes.rewards.$ScrollViewE.setScrollviewDatas(items);
    const { claim, claimed, activate, days } = this.nodes;
    for (const node of [claim, claimed, activate, days, this.$ui._timeBg]) node.active = false;
    const record = newPrivilegeHelper.getInfoById(this.card);
    // Without a record the rewards stay visible, but no button does.
    if (!record) return;
    if (newPrivilegeHelper.isInForce(this.card)) this.showInForce(record);
    else activate.active = true;
    this.showProgress(record.totalPayNum ?? 0, data);
  }

  private showInForce({ dayDrop, effectiveTime }: PrivilegeRecord): void {
    const { claim, claimed, days } = this.nodes;
    claimed.active = Boolean(dayDrop);
    claim.active = !dayDrop;
    days.active = this.$ui._timeBg.active = true;
    // Rounded up: 1.2 days left gives 2 and shows days, while 0.4 gives 1 and shows a running
    // clock.
    const left = Math.ceil(TimeTool.getDayDifferenceByRefresh(Invoke.userData.getServerTime(), effectiveTime));
    countdown(days, effectiveTime, {
      words: (ms) =>
        left > 1
          ? { str: '3_monthlyCard4', params: [left] }
          : { str: 'reinforce_39', params: [TimeTool.getStrHHmmss(ms)] },
      ended: () => this.updateUI(),
    });
  }

  private showProgress(paid: number, needed: number): void {
    const { _bar, _labProgress, _labNeeded, _labActivate } = this.$ui;
    const shown = Math.min(paid, needed);
    // With nothing needed the bar is full, which also avoids dividing by zero. Otherwise 4900 of
    // 9800 cents gives 0.5 and the text "49/98".
    _bar.$ProgressBar.progress = needed ? shown / needed : 1;
    _labProgress.$Label.string = `${shown / 100}/${needed / 100}`;
    _labNeeded.$i18nLabel.init('Privilege_monthcard2', [needed / 100]);
    _labActivate.$i18nLabel.init(paid < needed ? 'recharge_title' : 'monthlyCard_activate');
  }

  protected claim(): void {
    newPrivilegeHelper.receive(this.card, (reply) => this.received(reply));
  }

  protected activate(): void {
    const needed = Invoke.Config.getRowAttr('chargePrivilege2', 'id', this.card, 'data') ?? 0;
    // The same comparison as in `showProgress`, so that the button does what its label says.
    if (newPrivilegeHelper.getTotalPayNumById(this.card) < needed) rechargePrefab.show(RechargeTab.gifts);
    else newPrivilegeHelper.buyPrivilege(this.card, (reply) => this.received(reply));
  }

  private received({ result }: RewardsReply): void {
    getItems.show({ getItemList: result?.rewards ?? result?.rewardData, i18nTitleString: '3_pveVirtualDrill13' });
    this.updateUI();
  }

  _onBtnDescTouchEnd(): void {
    const { _descBg } = this.$ui;
    _descBg.active = !_descBg.active;
  }

  _onBtn_jihuoTouchEnd(): void {
    this.activate();
  }
}
