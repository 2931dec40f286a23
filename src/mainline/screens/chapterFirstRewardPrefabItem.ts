/*
 * Fills one cell of a reward list from its entry: the numbers of the stage, the first item and a
 * mark that shows once the reward is claimed.
 */
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { type RewardEntry, RewardState, stageNumbers } from './chapterRewardHelper';

/** A reward on the hero's way. */
@component('chapterFirstRewardPrefabItem')
export class chapterFirstRewardPrefabItem extends DizaView<RewardEntry> {
  protected show({ info: { id, reward }, sortIndex }: RewardEntry): void {
    const { _txtChapter, _itemIconPrefab, _isGot } = this.$ui;
    _txtChapter.$i18nLabel.init('1_chapter_reward_5', stageNumbers(id));
    _itemIconPrefab.active = reward.length > 0;
    // Just the first item is shown; with an empty list the icon stays hidden and gets no data.
    if (reward[0]) _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    _isGot.active = sortIndex === RewardState.claimed;
  }
}
