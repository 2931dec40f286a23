import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { EquipRecord } from '@/units/gear/equipData';
import { nextOf } from '@/units/gear/forge';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ONEKEYFORGE]: [idAlias: string];
  }
}

/** A worn piece that can be forged, and what it becomes; a tap ticks it. */
@component('varkonOneKeyForgeItem')
export class varkonOneKeyForgeItem extends DizaView<EquipRecord, readonly string[]> {
  protected show({ id, idAlias }: EquipRecord): void {
    const { _itemIconPrefab, _itemIconNext, _img_gou } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _itemIconNext.$itemIconPrefab.setData({ id: nextOf(id) });
    _img_gou.active = Boolean(this.other?.includes(idAlias));
  }

  _onToggleTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.ONEKEYFORGE, this.data!.idAlias);
  }
}
