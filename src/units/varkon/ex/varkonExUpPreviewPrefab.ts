/*
 * Reads the selected row once, at the start, so a later selection leaves the open list as it is;
 * the close button and the mask both destroy the node.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/Diza';
import './varkonExUpPreviewItem';

/** All levels of the selected extra skill. */
@component('varkonExUpPreviewPrefab')
export class varkonExUpPreviewPrefab extends Diza {
  start(): void {
    const { ex_id } = Invoke.varkonExData.selectedRow;
    const levels = Invoke.Config.getRowInfos('ex_skill', 'ex_id', ex_id);
    this.$ui._levels.$ScrollViewE.initScrollview(levels, 'varkonExUpPreviewItem');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
