import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showChipHead } from './chipAttributes';

/** What a kind of chip gives; with `hideMask` it is a part of another screen. */
@component('chipPreview')
export class chipPreview extends DizaView<{ id: number; hideMask?: boolean }> {
  protected show({ id, hideMask }: { id: number; hideMask?: boolean }): void {
    this.$ui._btn_close.active = !hideMask;
    showChipHead(this.$ui, id, Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? '');
  }

  _onBtn_closeTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnJumpPathsTouchEnd(): void {
    itemInfoOtherPrefab.show({ id: this.data!.id, idAlias: '' });
  }
}
