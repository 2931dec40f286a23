/*
 * Shows one step of the strip with its first reward item, and claims through receiveDrawReward
 * when its button is tapped.
 */
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { receiveDrawReward, type TimesRewardEntry } from './timesRewards';

/** A rewarded number of draws in the strip of its pool. */
@component('buildTimesRewardsItem')
export class buildTimesRewardsItem extends DizaView<TimesRewardEntry> {
  protected show({ times, isGet, bEnableGet, reward: [item] }: TimesRewardEntry): void {
    const { _itemIconPrefab, _imgMask, _img_red, _btnGet, _labTimes } = this.$ui;
    // A step without a reward leaves the icon as it was.
    if (item) _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _imgMask.active = isGet;
    // The button and the red dot share one condition, reached and not yet claimed.
    _img_red.active = _btnGet.active = bEnableGet;
    _labTimes.$i18nLabel.init('5_build3', [times]);
  }

  _onBtnGetTouchEnd(): void {
    receiveDrawReward(this.data!);
  }
}
