import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './chapterCommonRewardPrefabItem';
import { chapterRewardHelper, RewardType } from './chapterRewardHelper';

/** The rewards for stages of the main line. */
@component('chapterCommonRewardPrefab')
export class chapterCommonRewardPrefab extends Popup {
  start(): void {
    Invoke.Event.on(Event.CHAPTER_REWARD_RECEIVE, this.updateUI, this);
    Invoke.Event.on(Event.notify_updateThreadProgress, this.updateUI, this);
    Invoke.Event.on(Event.CHAPTER_REWARD_CLOSE, this._onBtnCloseTouchEnd, this);
    this.updateUI();
  }

  updateUI(): void {
    this.$ui._scrollView.$ScrollViewE.setScrollviewDatas(chapterRewardHelper.getRewardList(RewardType.common));
  }
}
