/*
 * Lists the envelopes that the player can grab and keeps the list current while it is open. Each
 * update asks redGiftHelper anew, so no copy of the envelopes is kept here. The send button closes
 * the popup and leads to the activity's own panel.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { tellMissing } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { redGiftHelper } from './redGiftHelper';
import './redGiftPreviewItem';

/** The envelopes that the player can grab. */
@component('redGiftPreviewPrefab')
export class redGiftPreviewPrefab extends Popup {
  /**
   * Used until setData names an activity.
   */
  private activityId = ActivityHelper.getActivityInfoByType(ActivityType.redGift)?.activityId ?? 0;

  /** With 1 the player comes from the panel where envelopes are sent. */
  setData(from: number, activityId: number): void {
    this.$ui._btnSend.active = from !== 1;
    this.activityId = activityId;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.REDGIFT, this.updateUI, this);
    // Both sources are needed: the envelopes are in redGiftHelper, but the receiveNum that
    // hasEnough compares with the limit is in activityData.
    onUserChange(this, ['activityData'], this.updateUI);
    this.updateUI();
  }

  protected updateUI(): void {
    const envelopes = redGiftHelper.getGrabbable(this.activityId);
    const { _img_noBag } = this.$ui;
    _img_noBag.active = envelopes.length === 0;
    // An empty list has two reasons, and the text tells them apart: the player is at his limit, or
    // no envelope is open to him.
    _img_noBag.$i18nLabel.init(redGiftHelper.hasEnough(this.activityId) ? 'redGift_enough' : 'redGift_none');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(envelopes, this.activityId);
  }

  _onBtnSendTouchEnd(): void {
    this.node.destroy();
    ActivityHelper.openUIByActivityId(this.activityId) || tellMissing();
  }
}
