import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { type BlessContext, blessLevel } from './blessing';
import './equipPromoteBlessPreviewItem';
import { PLACES } from './places';

/** All skills that blessings can bring, by the place of the piece. */
@component('equipPromoteBlessPreviewPrefab')
export class equipPromoteBlessPreviewPrefab extends PopupView<BlessContext> {
  start(): void {
    for (const pos of PLACES) this.$ui[`_toggle${pos}`]!.on(TOGGLED, () => this.showPlace(pos));
    super.start();
  }

  protected show({ pos = 1 }: BlessContext): void {
    this.$ui[`_toggle${pos}`]!.$Toggle.isChecked = true;
    this.showPlace(pos);
  }

  private showPlace(place: number): void {
    const { equipData, blessPos, pos } = this.data!;
    const blessingLev = place === pos ? blessLevel(equipData, blessPos) : 0;
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(Invoke.equipData.getBlessSkillAttr(place), { blessingLev });
    $ScrollViewE.refreshScrollview();
  }
}
