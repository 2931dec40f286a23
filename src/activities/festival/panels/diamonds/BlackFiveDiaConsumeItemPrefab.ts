import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import type { ConsumeStep } from './BlackFiveHelper';

/** So many diamonds, spent today or in all, and what they bring. */
@component('BlackFiveDiaConsumeItemPrefab')
export class BlackFiveDiaConsumeItemPrefab extends ClaimRow<ConsumeStep> {
  protected show(step: ConsumeStep): void {
    const { _textTitle, _everyDay, _btnReceive, _txtReceived, _txtNoNum } = this.$ui;
    _textTitle.$i18nLabel.init('11_activity3', [step.need_cost]);
    _everyDay.active = Boolean(step.reset_type);
    this.showTask({ ...step, need: step.need_cost, reward: step.reward_item }, [_btnReceive, _txtReceived, _txtNoNum]);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { rewardId: this.data!.reward_id });
  }
}
