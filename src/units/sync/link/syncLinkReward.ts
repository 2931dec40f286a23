import { showGains } from '@/bag/amountStrip';
import { joinEqual } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import type { ClaimedReward } from '../netSyncDataHelper';
import './syncLinkRewardItem';

/** The link rewards that the player has just been given, unit by unit and together. */
@component('syncLinkReward')
export class syncLinkReward extends PopupView<ClaimedReward[]> {
  protected show(rewards: ClaimedReward[]): void {
    this.$ui._list.$ScrollViewE.initScrollview(rewards, 'syncLinkRewardItem');
    showGains(this.$ui._total, joinEqual(rewards));
  }
}
