/*
 * Draws one damage task as a row with its progress and state, and sends the claim when its button
 * is touched.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import type { RowOf } from '@/core/tables';
import { component } from '@/engine';
import { bossChallengeHelper } from './bossChallengeHelper';

/** So much damage, and what it brings. */
@component('bossChallengeTaskItemPrefab')
export class bossChallengeTaskItemPrefab extends ClaimRow<RowOf<'event_boss_dmg_quest'>> {
  protected readonly slash = '/';

  protected show({ damage, reward }: RowOf<'event_boss_dmg_quest'>): void {
    const { _title, _btnReceive, _labReceive, _labNotComplete } = this.$ui;
    _title.$i18nLabel.init('11_activity43', [damage]);
    // other is the activity's id, which the list passes to its rows beside the data, as a table
    // row is no part of one activity's state.
    const task = bossChallengeHelper.getTaskClaim(this.other!, damage);
    this.showTask({ ...task, need: damage, reward }, [_btnReceive, _labReceive, _labNotComplete]);
  }

  _onBtnReceiveTouchEnd(): void {
    bossChallengeHelper.claim(this.other!);
  }
}
