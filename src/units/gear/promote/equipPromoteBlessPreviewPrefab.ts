import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { type BlessContext, blessLevel } from './blessing';
import './equipPromoteBlessPreviewItem';

/** All skills that blessings can bring, by the place of the piece. */
@component('equipPromoteBlessPreviewPrefab')
export class equipPromoteBlessPreviewPrefab extends PopupView<BlessContext> {
  protected show({ pos = 1 }: BlessContext): void {
    useTabs(this.$ui._tabs, `_toggle${pos}`, (tab) => this.showPlace(Number(tab.at(-1))));
  }

  private showPlace(place: number): void {
    const { equipData, blessPos, pos } = this.data!;
    const blessingLev = place === pos ? blessLevel(equipData, blessPos) : 0;
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(Invoke.equipData.getBlessSkillAttr(place), { blessingLev });
    $ScrollViewE.refreshScrollview();
  }
}
