import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { onlineRewardHelper } from './onlineRewardHelper';
import { type NextReward, RewardEntry } from './RewardEntry';

/** The way to the rewards for time online. */
@component('onlineRewardEntry')
export class onlineRewardEntry extends RewardEntry {
  protected next(): NextReward | null {
    if (onlineRewardHelper.isGetAll()) return null;
    const [remaining] = onlineRewardHelper.getRewardTime();
    const missing = onlineRewardHelper.isCanGetReward() ? undefined : ([TimeTool.getStrHHmmss(remaining), []] as const);
    return { reward: onlineRewardHelper.getButtonShowReward(), title: 'online_title', missing };
  }

  _onTouchEnd(): void {
    openScreen('battleAuto/prefabs/onlineReward/onlineRewardPrefab', 'Canvas');
  }
}
