import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import { abountyHelper, BountyMode } from './abountyHelper';

/** What the bounty gives every day. */
@component('abountyRewardPrefab')
export class abountyRewardPrefab extends ActivityPopup<ActivityType.abounty> {
  protected show(): void {
    const { _scrollview, _btnReceive, _received } = this.$ui;
    const rewards = abountyHelper.getRow()?.day_reward ?? [];
    const items = explained(rewards);
    _scrollview.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
    _btnReceive.active = abountyHelper.abountyEverdayGift() === 1;
    _received.active = !_btnReceive.active;
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.activityId, { mode: BountyMode.daily });
  }
}
