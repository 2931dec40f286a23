/*
 * Shows one quest with its title and claim state, and claims it by its quest id for the activity
 * whose id the list adds.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import type { StarEquipQuest } from './starEquipHelper';

/** So much equipment with so many stars. */
@component('starEquipItemPrefab')
export class starEquipItemPrefab extends ClaimRow<StarEquipQuest> {
  protected show(quest: StarEquipQuest): void {
    const { _textTitle, _btnReceive, _txtReceived, _txtNoNum } = this.$ui;
    const { text, time, star, num } = quest;
    // For 4 pieces with 5 stars, 2 of them reached, the text is told 4, 5, 2 and 4.
    _textTitle.$i18nLabel.init(text, [time, star, num, time]);
    this.showTask({ ...quest, need: time }, [_btnReceive, _txtReceived, _txtNoNum]);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { taskId: this.data!.quest_id });
  }
}
