import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import type { PowerStep } from './growthMotivationHelper';

/** Combat is told in units of so many. */
const UNIT = 10_000;

/** A step of combat. */
@component('growthMotivationItemPrefab')
export class growthMotivationItemPrefab extends ClaimRow<PowerStep> {
  protected show(step: PowerStep): void {
    const { _textTitle, _desc, _btnReceive, _txtReceived, _txtNoNum } = this.$ui;
    _textTitle.$i18nLabel.init('11_activity125', [step.power / UNIT]);
    _desc.$i18nLabel.init('11_activity115', [step.power / UNIT]);
    this.showTask({ ...step, need: step.power }, [_btnReceive, _txtReceived, _txtNoNum]);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { taskId: this.data!.order });
  }
}
