/*
 * Turns the next unclaimed reward, as the helper reports it, into the title, item and missing text
 * of an entry button, and opens the reward screen on a tap.
 */
import { component } from '@/engine';
import { chapterRewardHelper, RewardType } from './chapterRewardHelper';
import { type NextReward, RewardEntry } from './RewardEntry';

/** The way to the rewards for stages. */
@component('chapterRewardEntry')
export class chapterRewardEntry extends RewardEntry {
  protected next(): NextReward | null {
    const info = chapterRewardHelper.getShowInfo();
    if (!info) return null;
    // The text is left out once the reward can be claimed.
    const missing = info.canGet ? undefined : (['chapter_reward_left', [info.shortLev]] as const);
    const isHeroWay = chapterRewardHelper.getRewardType() === RewardType.heroWay;
    return { reward: info.reward, title: isHeroWay ? 'chapter_reward_title' : 'chapter_reward_common', missing };
  }

  _onTouchEnd(): void {
    chapterRewardHelper.showRewardView();
  }
}
