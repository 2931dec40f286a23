import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

const ACTIVITY_COLOR = 1000;

export type WorkshopItem = ItemIconOptions & { isHangUpActivity?: boolean };

/** An item that the workshop brings. What an activity adds has a mark, and no number before it comes. */
@component('workshopRandomItem')
export class workshopRandomItem extends DizaView<WorkshopItem> {
  protected show({ isHangUpActivity = false, ...item }: WorkshopItem): void {
    const added = { num: null, fixedColor: ACTIVITY_COLOR };
    const { $itemIconPrefab } = this.$ui._itemIconPrefab;
    $itemIconPrefab.setData({ ...item, isClickShowInfo: true, ...(isHangUpActivity && added) });
    this.node.getChildByName('isHangUpActivity')!.active = isHangUpActivity;
  }
}
