import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { EquipRow } from '@/units/gear/equipData';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.EQUIPPROMOTEHANDBOOK]: [index: number];
  }
}

/** A kind of equipment in the handbook. */
@component('equipPromoteHandBookItem')
export class equipPromoteHandBookItem extends DizaView<EquipRow, number> {
  protected show({ id }: EquipRow): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    this.$ui._img_select.active = this.index === this.other;
  }

  _onNode_touchTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTEHANDBOOK, this.index);
  }
}
