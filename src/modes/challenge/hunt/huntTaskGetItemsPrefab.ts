import { getItems, type Rewards } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { unitReveal } from '@/economy/draws/reveal/unitReveal';
import { component } from '@/engine';
import './huntTaskRewardItemPrefab';

interface HuntRewards extends Rewards {
  /** How many levels of the fetter came with the items. */
  rewardFetterLev?: number;
}

const MOST = 7;

/** What a hunt has given to the player, units with their cards. */
@component('huntTaskGetItemsPrefab')
export class huntTaskGetItemsPrefab extends getItems {
  declare data: HuntRewards | null | undefined;

  static override show(rewards: HuntRewards): void {
    getItems.open('mainScene/prefabs/huntPrefab/hunTask/huntTaskGetItemsPrefab', 'Canvas', rewards);
  }

  protected override showItems(items: readonly ItemAmount[]): void {
    const { rewardFetterLev } = this.data!;
    const fetter = rewardFetterLev ? [{ add_buff_num: rewardFetterLev }] : [];
    this.$ui._items.$ScrollViewE.initScrollview([...items, ...fetter], 'huntTaskRewardItemPrefab');
    if (unitReveal.setPopReward(items) === 0) return;
    this.scheduleOnce(() => unitReveal.showPopReward(), 0.1 * Math.min(items.length, MOST));
  }
}
