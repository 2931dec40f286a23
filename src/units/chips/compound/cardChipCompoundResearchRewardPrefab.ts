import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import { Popup } from '@/ui/screens/Popup';
import '../chipIconPrefab';
import { chipResearch, showResearch } from './research';

/** Shows the chip that failed attempts are worth in the end, and how many points are missing. */
@component('cardChipCompoundResearchRewardPrefab')
export class cardChipCompoundResearchRewardPrefab extends Popup {
  start(): void {
    const { _chipIconPrefab, _labName, _labTip, _txt_costExp, _rwPro } = this.$ui;
    const { chip, points, needed } = chipResearch();
    _chipIconPrefab.$chipIconPrefab.setItemId(chip);
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(chip));
    _labTip.$i18nLabel.init('scorerewardtips2', [Math.max(0, needed - points)]);
    showResearch(_txt_costExp, _rwPro);
  }

  _onBtnSureTouchEnd(): void {
    this.node.destroy();
  }
}
