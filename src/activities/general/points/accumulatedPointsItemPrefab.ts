/*
 * Shows one step of points with its rewards and the button that fits its state. A reached step can
 * be claimed here; the go button opens the reinforce screen instead.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import { openScreen } from '@/ui/screens/openScreen';
import type { PointStep } from './accumulatedPointsData';

/** So many points, and what they bring. */
@component('accumulatedPointsItemPrefab')
export class accumulatedPointsItemPrefab extends ClaimRow<PointStep> {
  protected show(step: PointStep): void {
    const { _title, _btnReceive, _received, _btnGo } = this.$ui;
    _title.$i18nLabel.init('9_activity_16', [step.integral]);
    this.showClaim(step, [_btnReceive, _received, _btnGo]);
    this.showRewards(step.reward, step.isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    // The id is that of the step's row, the same one that getConfig looks for in `exchangeArr` to
    // tell whether the step was claimed.
    claim(this.data!.activityId, { id: this.data!.id });
  }

  _onBtnGoTouchEnd(): void {
    openScreen('mainScene/prefabs/carrierPrefab/reinforce/reinforcePrefab', 'TopFullScreen');
  }
}
