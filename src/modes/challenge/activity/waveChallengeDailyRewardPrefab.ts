import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { waveChallengeHelper } from './waveChallengeHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $waveChallengeDailyRewardPrefab: waveChallengeDailyRewardPrefab;
  }
}

/** What the first battle of a day brings. */
@component('waveChallengeDailyRewardPrefab')
export class waveChallengeDailyRewardPrefab extends DizaView<number> {
  protected show(activityId: number): void {
    this.$ui._rewards.$ScrollViewE.setScrollviewDatas(explained(waveChallengeHelper.getDailyReward(activityId)));
  }
}
