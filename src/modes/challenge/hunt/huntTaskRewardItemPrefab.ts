import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** An item, or so many levels of the fetter. */
export type HuntTaskReward = ItemAmount | { add_buff_num: number };

/** Something that a task of the hunt brings. */
@component('huntTaskRewardItemPrefab')
export class huntTaskRewardItemPrefab extends DizaView<HuntTaskReward> {
  protected show(reward: HuntTaskReward): void {
    const { _itemIconPrefab, _fetter, _labFetter } = this.$ui;
    const isFetter = 'add_buff_num' in reward;
    _itemIconPrefab.active = !isFetter;
    _fetter.active = isFetter;
    if (isFetter) _labFetter.$i18nLabel.init('9_hunt_116', [reward.add_buff_num]);
    else _itemIconPrefab.$itemIconPrefab.setData({ isClickShowInfo: true, isPlayColorEffect: true, ...reward });
  }
}
