import { component } from '@/engine';
import { chapterRewardHelper } from './chapterRewardHelper';
import { type NextReward, RewardEntry } from './RewardEntry';

/** The way to the rewards for stages. */
@component('chapterRewardEntry')
export class chapterRewardEntry extends RewardEntry {
  protected next(): NextReward | null {
    const info = chapterRewardHelper.getShowInfo();
    if (!info) return null;
    const missing = info.canGet ? undefined : (['chapter_reward_left', [info.shortLev]] as const);
    return { reward: info.reward, title: 'chapter_reward_common', missing };
  }

  _onTouchEnd(): void {
    chapterRewardHelper.showRewardView();
  }
}
