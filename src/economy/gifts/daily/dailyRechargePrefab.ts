/*
 * Runs a panel with three tabs: tab 0 shows the gifts, tabs 1 and 2 show the rewards of the first
 * and second tier. A toggle sets the tab, and draw brings the nodes in line with it. The tier
 * panel loads on demand, and its callback reads the tab afresh, so changing tabs in the meantime
 * still ends on the right one.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import { RechargeTab } from '@/economy/recharge/rechargeTabs';
import { component, TOGGLED } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { Diza } from '@/ui/screens/Diza';
import { dailyRecharge1Prefab } from './dailyRecharge1Prefab';
import './dailyRechargeGiftPrefab';
import { dailyRechargeHelper } from './dailyRechargeHelper';

const TIER = 'mainScene/prefabs/ActivityPrefab/dailyRechargePrefab/dailyRecharge1Prefab';
const TABS = ['_btnGift', '_btnOne', '_btnTwo'];

/** The deals of the day, and two rewards for what is paid today. */
@component('dailyRechargePrefab')
export class dailyRechargePrefab extends Diza {
  private tab = 0;
  /** One panel serves both rewards; it comes when the first of them is looked at. */
  private tier: dailyRecharge1Prefab | null = null;
  /**
   * Keeps a second tab change from starting another load while the first is under way, which would
   * put two panels into the room.
   */
  private isLoading = false;

  start(): void {
    this.playOpenAnim(this.$ui._main);
    AudioMgr.getInstance().playSound('common_enter');
    for (const [i, { pay }] of dailyRechargeHelper.getTiers().entries()) {
      // The labels count from 2, as tab 0 has no price: the first tier fills _labPay2_1, and a pay
      // of 600 cents reads 6.
      this.$ui[`_labPay${i + 2}_1`].$i18nLabel.init('11_mainline6', [pay / 100]);
    }
    this.$ui._btnGift.$Toggle.isChecked = true;
    for (const [i, name] of TABS.entries()) this.$ui[name].on(TOGGLED, () => this.select(i));
    this.$ui._btnGift.$Reminder.refreshReminder(Red.dailyDealRed);
    this.showReds();
    this.draw();
    onUserChange(this, ['payEveryDayAmount'], this.showReds);
  }

  private showReds(): void {
    const [one, two] = dailyRechargeHelper.getTiers();
    this.$ui._btnOne.$Reminder.refreshReminder(Red.DailyRecharge1, one?.id);
    this.$ui._btnTwo.$Reminder.refreshReminder(Red.DailyRecharge1, two?.id);
  }

  private select(tab: number): void {
    if (tab === this.tab) return;
    this.tab = tab;
    this.draw();
  }

  private draw(): void {
    const { _btnHelp, _dailyRechargeGiftPrefab } = this.$ui;
    _btnHelp.active = _dailyRechargeGiftPrefab.active = this.tab === 0;
    // Once the panel exists it has to be told of tab 0 too, or it would stay over the gifts.
    if (this.tier) this.showTier(this.tier);
    else if (this.tab > 0 && !this.isLoading) this.loadTier();
  }

  private loadTier(): void {
    this.isLoading = true;
    Invoke.Loader.loadPrefab(
      TIER,
      this.$ui._room,
      (node) => {
        this.tier = node.getComponent(dailyRecharge1Prefab)!;
        this.showTier(this.tier);
      },
      () => {
        // If there is still no panel, the next change to a tab above 0 can then load again.
        this.isLoading = false;
      },
    );
  }

  private showTier(panel: dailyRecharge1Prefab): void {
    panel.node.active = this.tab > 0;
    // Tabs 1 and 2 are tiers 0 and 1; tab 0 must not get here, as it would give -1.
    if (this.tab > 0) panel.setData(this.tab - 1);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({
      strTitle: 'Daily_special_package_1',
      isI18nTitle: true,
      strText: 'Daily_special_package_2',
      isI18nText: true,
    });
  }

  _onBtn_rechargTouchEnd(): void {
    rechargePrefab.show(RechargeTab.dailyDeals);
    // The node stays for 0.4 seconds while the recharge screen opens, then goes without the
    // closing animation.
    this.scheduleOnce(() => this.node.destroy(), 0.4);
  }

  _onBtnCloseTouchEnd(): void {
    AudioMgr.getInstance().playSound('common_quit');
    this.close();
  }

  _onMaskTouchEnd(): void {
    this.close();
  }

  private close(): void {
    const nodeDest = Diza.getOpenDlgBtn('dailyRechargePrefab');
    this.playCloseAnim(this.$ui._main, { nodeDest, destAnimScale: 1.3 });
  }
}
