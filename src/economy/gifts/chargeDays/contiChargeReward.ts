import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { contiChargeHelper, GIFTS } from './contiChargeHelper';

interface Place {
  activityId: number;
  day: number;
  bFree: boolean;
  /** 2 for the gift that takes more money. */
  type?: number;
}

/** A reward of a day, with a button of its own while it can be claimed. */
@component('contiChargeReward')
export class contiChargeReward extends DizaView<ItemAmount, Place> {
  protected show(item: ItemAmount): void {
    const { activityId, day, bFree, type } = this.other!;
    const { _itemIconPrefab, _imgGet, _btnGet } = this.$ui;
    const gift = GIFTS[bFree ? 0 : type === 2 ? 2 : 1];
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _imgGet.active = gift.isClaimed(activityId, day);
    _btnGet.active = day <= contiChargeHelper.getToday(activityId) && gift.isDue(activityId, day);
  }

  _onBtnGetTouchEnd(): void {
    contiChargeHelper.receive(this.other!.activityId, (getItemList) => getItems.show({ getItemList }));
  }
}
