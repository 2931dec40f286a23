/*
 * Shows one step as a row with its progress, its whole reward and one of three states. The claim
 * goes through receiveDrawReward, and the list around it redraws on the event that follows.
 */
import { explained } from '@/bag/ItemAmount';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { receiveDrawReward, type TimesRewardEntry } from './timesRewards';

/** A rewarded number of draws with everything that it gives. */
@component('buildTimesRewardsItemPrefab')
export class buildTimesRewardsItemPrefab extends DizaView<TimesRewardEntry> {
  protected show({ times, curTimes, isGet, bEnableGet, reward }: TimesRewardEntry): void {
    const { _title, _num, _sum, _txtReceived, _btnReceive, _btnNoGet, _rewards } = this.$ui;
    const isReached = curTimes >= times;
    _title.$i18nLabel.init('11_activity168', [times]);
    // The count stops at the goal: for a step of 30, 45 draws read 30/30 in white and 12 read
    // 12/30 in red.
    _num.$Label.string = `${isReached ? times : curTimes}`;
    _num.$Label.color = hex(isReached ? '#FFFFFF' : '#D31515');
    _sum.$Label.string = `/${times}`;
    _txtReceived.active = isGet;
    _btnReceive.active = bEnableGet;
    // Neither claimed nor claimable means that draws are still lacking.
    _btnNoGet.active = !isGet && !bEnableGet;
    _rewards.$ScrollViewE.initScrollview(explained(reward), 'itemIconPrefab');
  }

  _onBtnReceiveTouchEnd(): void {
    receiveDrawReward(this.data!);
  }
}
