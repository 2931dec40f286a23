import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import { PopupView } from '@/ui/screens/Popup';
import '../level/varkonHeroAttrItem';
import { remakeBonuses } from './remakeRules';

/** All that a unit's remake adds. */
@component('varkonReMakeAddPrefab')
export class varkonReMakeAddPrefab extends PopupView<string> {
  protected show(idAlias: string): void {
    const unit = Invoke.heroData.getDataByIdAlias(idAlias);
    if (!unit) return;
    this.$ui._scrollView.$ScrollViewE.initScrollview(remakeBonuses(unit, unit.reformLev ?? 0), 'varkonHeroAttrItem');
  }
}
