/*
 * Picks from the activity's envelopes those whose `userId` is the player's own, and shows a
 * placeholder image when there are none. The activity's id goes along with the rows, which read it
 * as `other`.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { redGiftHelper } from './redGiftHelper';
import './redGiftSendRecordItemPrefab';

/** The envelopes that the player has sent. */
@component('redGiftSendRecordPrefab')
export class redGiftSendRecordPrefab extends ActivityPanel<ActivityType.redGift> {
  protected show(): void {
    const { userId } = Invoke.userData.getUserInfo();
    const own = redGiftHelper.getEnvelopes(this.activityId).filter((envelope) => envelope.userId === userId);
    const { _img_noBag, _labNum, _scrollview } = this.$ui;
    _img_noBag.active = own.length === 0;
    _scrollview.$ScrollViewE.setScrollviewDatas(own, this.activityId);
    // The number comes from the activity's state and not from the length of the list, so the two
    // may differ; until it is set the label gets 0.
    _labNum.$i18nLabel.init('11_activity78', [this.state.sendNum ?? 0]);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
