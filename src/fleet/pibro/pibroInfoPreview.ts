import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import './pibroData';
import { showPibro } from './showPibro';

/** Tells of a companion robot as it begins: as a pop-up, or with `hideMask` as a part of another screen. */
@component('pibroInfoPreview')
export class pibroInfoPreview extends DizaView<{ id: number; hideMask?: boolean }> {
  protected show({ id, hideMask = false }: { id: number; hideMask?: boolean }): void {
    this.$ui._mask.active = !hideMask;
    showPibro(this.$ui, Invoke.pibroData.getAliasInitPreview(id));
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnJumpPathsTouchEnd(): void {
    itemInfoOtherPrefab.show({ id: this.data!.id });
  }
}
