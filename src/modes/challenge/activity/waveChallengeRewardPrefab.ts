import { ClaimRow } from '@/bag/ClaimRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { type WaveReward, waveChallengeHelper } from './waveChallengeHelper';
import { waveChallengeNet } from './waveChallengeNet';

/** All rewards for waves, one below the other. */
@component('waveChallengeRewardPrefab')
export class waveChallengeRewardPrefab extends PopupView<number> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.WAVECHALLENGE_UPDATE, this.updateUI, this);
  }

  protected show(activityId: number): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(waveChallengeHelper.getWaveRewards(activityId));
  }
}

@component('waveChallengeRewardItemPrefab')
export class waveChallengeRewardItemPrefab extends ClaimRow<WaveReward> {
  protected show({ wave, reward, isGet, bEnableGet }: WaveReward): void {
    const { _title, _btnReceive, _received, _ahead } = this.$ui;
    _title.$i18nLabel.init('9_wavechallenge_24', [wave]);
    this.showRewards(reward, isGet);
    this.showClaim({ isAchieve: bEnableGet, isReceived: isGet }, [_btnReceive, _received, _ahead]);
  }

  _onBtnReceiveTouchEnd(): void {
    waveChallengeNet.sendMsg_receiveWaveReward(this.data!.activityId);
  }
}
