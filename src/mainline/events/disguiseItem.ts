/*
 * Shows one item of a disguise with its icon, its gain and a mask. The mask goes by isOwned, the
 * same test that counts the item into the chance.
 */
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { type Camouflage, isOwned } from './inquiryRules';

/** Something that makes a disguise better, dark until the player owns it. */
@component('disguiseItem')
export class disguiseItem extends DizaView<Camouflage> {
  protected show(item: Camouflage): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: item.itemid, isClickShowInfo: true });
    const overlay = this.node.getChildByName('select')!;
    overlay.getChildByName('item_mask')!.active = !isOwned(item);
    // A gain of 500 ten-thousandths reads +5%.
    overlay.getChildByName('label')!.$Label.string = `+${item.add_pass_per / 100}%`;
  }
}
