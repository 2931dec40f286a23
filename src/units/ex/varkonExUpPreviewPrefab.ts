import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './varkonExUpPreviewItem';

/** All levels of the selected extra skill. */
@component('varkonExUpPreviewPrefab')
export class varkonExUpPreviewPrefab extends Popup {
  start(): void {
    const { ex_id } = Invoke.varkonExData.selectedRow;
    const levels = Invoke.Config.getRowInfos('ex_skill', 'ex_id', ex_id);
    this.$ui._levels.$ScrollViewE.initScrollview(levels, 'varkonExUpPreviewItem');
  }
}
