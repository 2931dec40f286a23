import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** What a pack gives for sure, kind 1, or lets the player choose from. */
@component('halfMonthGiftScrollview')
export class halfMonthGiftScrollview extends DizaView<ItemAmount[]> {
  protected show(items: ItemAmount[]): void {
    this.$ui._title.$i18nLabel.init(this.index === 1 ? '7_activity5' : '7_activity6');
    this.$ui._items.$ScrollViewE.setScrollviewDatas(explained(items));
  }
}
