import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { AttrEntry } from '@/units/gear/equipData';
import '@/player/attrLine';
import '@/player/PropertyMgr';
import { DizaView } from '@/ui/screens/DizaView';

/** An attribute that a chip gives. */
@component('cardChipDetailsListItem')
export class cardChipDetailsListItem extends DizaView<AttrEntry> {
  protected show({ id, value }: AttrEntry): void {
    this.$ui._attrLine.$attrLine.setData({ name: Invoke.PropertyMgr.toLowerCase(id), value, sign: '+' });
  }
}
