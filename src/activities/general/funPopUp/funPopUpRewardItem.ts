import type { ItemAmount } from '@/bag/ItemAmount';
import { itemIconGouPrefab } from '@/bag/itemIconGouPrefab';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

interface DayReward {
  reward: ItemAmount[];
  receive: boolean;
}

/** The reward of a day, ticked once it is claimed. */
@component('funPopUpRewardItem')
export class funPopUpRewardItem extends DizaView<DayReward> {
  protected show({ reward, receive }: DayReward): void {
    const { _itemIconGouPrefab, _labDay } = this.$ui;
    _itemIconGouPrefab.getComponent(itemIconGouPrefab)!.setData(reward.at(-1), 0, [], receive);
    _labDay.$Label.string = `${this.index + 1}`;
  }
}
