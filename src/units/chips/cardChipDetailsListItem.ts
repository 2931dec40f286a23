import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { AttrEntry } from '@/hero/gear/equipData';
import '@/player/attrLine';
import '@/player/PropertyMgr';
import { DizaView } from '@/ui/DizaView';

/** An attribute that a chip gives. */
@component('cardChipDetailsListItem')
export class cardChipDetailsListItem extends DizaView<AttrEntry> {
  protected show({ id, value }: AttrEntry): void {
    this.$ui._attrLine.$attrLine.setData({ name: Invoke.PropertyMgr.toLowerCase(id), value, sign: '+' });
  }
}
