import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import './BagManager';
import type { ItemAmount } from './ItemAmount';
import './itemIconPrefab';

/** One reward: its icon with the count, and its name. */
@component('getItem')
export class getItem extends DizaView<ItemAmount> {
  protected show(reward: ItemAmount): void {
    const { Bag } = Invoke;
    const { _itemIconPrefab, _labName } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ isClickShowInfo: true, isPlayColorEffect: true, ...reward });
    _labName.$i18nLabel.init(Bag.GetNameById(reward.id));
    Bag.setQualityColor(_labName, reward.id);
  }
}
