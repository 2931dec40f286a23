import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { drawTip, namesOf } from './drawTip';

/** A piece that was drawn. */
@component('collectDrawItem')
export class collectDrawItem extends DizaView<number> {
  protected show(id: number): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    this.$ui._labName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    this.$ui._labTip.$i18nLabel.init('3_commonAllParams', [namesOf(drawTip(id)[1]), '']);
  }
}
