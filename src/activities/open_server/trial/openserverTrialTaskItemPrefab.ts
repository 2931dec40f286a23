import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import { openserverTrialHelper, type TrialQuest } from './openserverTrialHelper';

/** A quest of the trial; a claim takes all that are fulfilled. */
@component('openserverTrialTaskItemPrefab')
export class openserverTrialTaskItemPrefab extends ClaimRow<TrialQuest> {
  protected show(quest: TrialQuest): void {
    const { _title, _btnReceive, _received, _ahead } = this.$ui;
    _title.$i18nLabel.init('11_activity226', [quest.stage_id, quest.clear_num]);
    this.showTask({ ...quest, need: quest.clear_num }, [_btnReceive, _received, _ahead]);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, openserverTrialHelper.CLAIM);
  }
}
