import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { chapterRewardHelper, type RewardEntry, RewardState, RewardType, stageNumbers } from './chapterRewardHelper';

/** The rewards of one stage. */
@component('chapterCommonRewardPrefabItem')
export class chapterCommonRewardPrefabItem extends DizaView<RewardEntry> {
  protected readonly showsOnlyData = true;

  protected show({ info: { id, reward }, sortIndex }: RewardEntry): void {
    const { _txtChapter, _items, _btnGet, _btnGo, _isGot, _bg } = this.$ui;
    _txtChapter.$i18nLabel.init('1_chapter_reward_2', stageNumbers(id));
    const icons = explained(reward);
    _items.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
    _btnGet.active = sortIndex === RewardState.claimable;
    _btnGo.active = sortIndex === RewardState.ahead;
    _isGot.active = sortIndex === RewardState.claimed;
    GrayTool.grayNode(_bg, _isGot.active, 1);
  }

  _onBtnGetTouchEnd(): void {
    chapterRewardHelper.receiveChapterReward(RewardType.common, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      Invoke.Event.emit(Event.CHAPTER_REWARD_RECEIVE);
    });
  }

  /** Back to the main line. */
  _onBtnGoTouchEnd(): void {
    Invoke.Event.emit(Event.CHAPTER_REWARD_CLOSE);
  }
}
