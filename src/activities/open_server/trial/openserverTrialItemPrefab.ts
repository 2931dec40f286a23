import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { openserverTrialHelper, type TrialStageEntry } from './openserverTrialHelper';

/** An opponent of the trial; only the next one can be fought. */
@component('openserverTrialItemPrefab')
export class openserverTrialItemPrefab extends ClaimRow<TrialStageEntry> {
  protected show({ order, power, reward }: TrialStageEntry): void {
    const { _title, _power, _btnGo, _labComplete, _labNoComplete } = this.$ui;
    const { order: next = 1, finishStage } = openserverTrialHelper.getState(this.other!);
    const isReceived = next > order || Boolean(finishStage);
    _title.$i18nLabel.init('11_activity222', [order]);
    _power.$i18nLabel.init('11_activity223', [power]);
    this.showClaim({ isReceived, isAchieve: !isReceived && next === order }, [_btnGo, _labComplete, _labNoComplete]);
    this.showRewards(reward, isReceived);
  }

  _onBtnGoTouchEnd(): void {
    openserverTrialHelper.goEmbattle(this.other!, this.data!);
  }
}
