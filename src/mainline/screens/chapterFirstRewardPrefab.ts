import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { chapterFirstRewardPrefabItem } from './chapterFirstRewardPrefabItem';
import { chapterRewardHelper, RewardState, RewardType } from './chapterRewardHelper';

/** The rewards of the hero's way, each in its place. */
@component('chapterFirstRewardPrefab')
export class chapterFirstRewardPrefab extends Popup {
  private canClaim = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateThreadProgress, this.updateUI, this);
    this.updateUI();
  }

  updateUI(): void {
    const rewards = chapterRewardHelper.getRewardList(RewardType.heroWay);
    for (const [k, entry] of rewards.entries()) {
      this.$ui[`_chapterFirstRewardPrefabItem${k}`]?.getComponent(chapterFirstRewardPrefabItem)?.setData(entry);
    }
    this.canClaim = rewards.some(({ sortIndex }) => sortIndex === RewardState.claimable);
    this.$ui._txtLabel.$i18nLabel.init(this.canClaim ? '1_chapter_reward_6' : '1_common_4');
  }

  _onBtnGetTouchEnd(): void {
    if (!this.canClaim) {
      Invoke.Event.emit(EventKeyEnum.CHAPTER_REWARD_GUIDE);
      this.node.destroy();
      return;
    }
    chapterRewardHelper.receiveChapterReward(RewardType.heroWay, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      if (this.node.isValid) this.node.destroy();
    });
  }
}
