import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

const ACTIVITY_COLOR = 1000;

/** A reward that the workshop may bring, with a mark if an activity adds it. */
@component('workshopRandomItem')
export class workshopRandomItem extends DizaView<ItemAmount & { isHangUpActivity: boolean }> {
  protected show({ id, isHangUpActivity }: ItemAmount & { isHangUpActivity: boolean }): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({
      id,
      isClickShowInfo: true,
      fixedColor: isHangUpActivity ? ACTIVITY_COLOR : undefined,
    });
    this.node.getChildByName('isHangUpActivity')!.active = isHangUpActivity;
  }
}
