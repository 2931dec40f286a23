import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { type WaveReward, waveChallengeHelper } from './waveChallengeHelper';
import { waveChallengeNet } from './waveChallengeNet';
import type { waveChallengeRewardPrefab } from './waveChallengeRewardPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $waveChallengeTimesRewardsPrefab: waveChallengeTimesRewardsPrefab;
  }
}

const LIST = 'mainScene/prefabs/ActivityPrefab/waveChallenge/waveChallengeRewardPrefab';
const SCROLL_SECONDS = 0.2;

/** The rewards for all waves so far, along a bar. */
@component('waveChallengeTimesRewardsPrefab')
export class waveChallengeTimesRewardsPrefab extends DizaView<number> {
  protected show(activityId: number): void {
    const { _scrollview, _labTotalWaves } = this.$ui;
    const { rewardList, progress, toIndex } = waveChallengeHelper.getWaveChallengeTimesRewardsInfo(activityId);
    _labTotalWaves.$i18nLabel.init('9_wavechallenge_9', [waveChallengeHelper.getTotalWaveNum()]);
    _scrollview.$ScrollViewE.setScrollviewDatas(rewardList, progress);
    if (toIndex > 0) _scrollview.$ScrollViewE.scrollToIndex(toIndex, SCROLL_SECONDS);
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen<waveChallengeRewardPrefab>(LIST, 'Canvas', this.data);
  }
}

/** One of them, with its part of the bar. */
@component('waveChallengeTimesRewardsItemPrefab')
export class waveChallengeTimesRewardsItemPrefab extends DizaView<WaveReward, number> {
  protected show({ wave, reward, isGet, bEnableGet }: WaveReward): void {
    const { _itemIconPrefab, _claimed, _btnClaim, _labWave, _progressBar } = this.$ui;
    if (reward[0]) _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: !bEnableGet });
    _claimed.active = isGet;
    _btnClaim.active = bEnableGet;
    _labWave.$i18nLabel.init('9_wavechallenge_9', [wave]);
    // The way ends in the middle of the last cell.
    const cells = (this.other ?? 0) * (this.datas.length - 0.5);
    const isDone = this.other === 1;
    _progressBar.$ProgressBar.progress = isDone ? 1 : Math.min(1, Math.max(0, cells - this.index));
  }

  _onBtnClaimTouchEnd(): void {
    waveChallengeNet.sendMsg_receiveWaveReward(this.data!.activityId);
  }
}
