import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { activityRows } from '@/timed/activityRows';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import './BlackFiveHelper';

/** Lets players invest diamonds, one step after the other; some steps open to those who have paid enough today. */
@component('BlackFiveDiaInvestPrefab')
export class BlackFiveDiaInvestPrefab extends ActivityPanel<ActivityType.diaInvest> {
  start(): void {
    onUserChange(this, ['payEveryDayAmount'], this.updateUI);
    super.start();
  }

  private get done(): number {
    return this.state.curInvestRewardId ?? 0;
  }

  private get next() {
    return activityRows(this.activityId, 'eventDiaInvest').find(({ reward_id }) => reward_id === this.done + 1);
  }

  protected show(): void {
    const steps = activityRows(this.activityId, 'eventDiaInvest');
    const { _ratioLabel, _diaNum, _leftNum, _investLabel, _btnInvest, _btnComplete, _timeCoutdown } = this.$ui;
    this.showTimeLeft(_timeCoutdown);
    const step = this.next ?? steps.find(({ reward_id }) => reward_id === this.done);
    if (!step) return;
    _ratioLabel.$i18nLabel.init('11_activity7', [step.extra_reward_ratio / 10_000]);
    _diaNum.$i18nLabel.init('11_activity4', [step.reward_range.join('-')]);
    _leftNum.$i18nLabel.init('11_activity9', [`${this.done}/${steps.length}`]);
    _investLabel.$i18nLabel.init('11_activity10', [step.need_cost]);
    // The next step costs more, and comes beneath the rewards of the last one.
    _btnInvest.awaitsRest = _btnInvest.active = this.next !== undefined;
    _btnComplete.active = !_btnInvest.active;
    this.showCondition(this.next?.pay_limit || 0);
  }

  private showCondition(payLimit: number): void {
    const { _investMask, _maskLabel } = this.$ui;
    _investMask.active = (Invoke.userData.getUserInfo().payEveryDayAmount ?? 0) < payLimit;
    _maskLabel.$i18nLabel.init('11_activity11', [payLimit / 100]);
  }

  _onBtnInvestTouchEnd(): void {
    const { reward_id, need_cost } = this.next!;
    if (itemInfoPrefab.checkCountShow([{ id: DIAMOND, num: need_cost }])) return;
    claim(this.activityId, { rewardId: reward_id });
  }
}
