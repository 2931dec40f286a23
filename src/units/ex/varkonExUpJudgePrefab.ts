import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Popup } from '@/ui/screens/Popup';
import { nextLevelNeed, showLevelNeed } from './exNeeds';

/** The units that the selected skill's next level takes, and those that count. */
@component('varkonExUpJudgePrefab')
export class varkonExUpJudgePrefab extends Popup {
  start(): void {
    const { _txt_need, _items } = this.$ui;
    const row = Invoke.varkonExData.selectedRow;
    const need = nextLevelNeed(row);
    if (need) showLevelNeed(_txt_need, row, need);
    _items.$ScrollViewE.initScrollview(
      need?.units.map((unit) => ({ ...unit, num: undefined })) ?? [],
      'itemIconPrefab',
    );
  }

  _onBtnOkTouchEnd(): void {
    this.node.destroy();
  }
}
