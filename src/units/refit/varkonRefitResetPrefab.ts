import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { unitNow } from '../unitNews';
import { repackReset } from './refitRequests';
import { refitReturns } from './refitRules';

/** Clears a unit's refit for a fee; what it has cost comes back. */
@component('varkonRefitResetPrefab')
export class varkonRefitResetPrefab extends PopupView<HeroRecord> {
  private get fee(): ItemAmount | undefined {
    return Invoke.Config.getRowAttr('awaken_config', 'id', 'reset_need_item', 'value')?.[0];
  }

  protected show(unit: HeroRecord): void {
    this.$ui._items.$ScrollViewE.initScrollview(explained(refitReturns(unitNow(unit))), 'itemIconPrefab');
    if (this.fee) showOwnedCost(this.$ui._img_cost, this.$ui._txt_cost, this.fee);
  }

  _onBtn_resetTouchEnd(): void {
    const { fee, data } = this;
    if (!data || (fee && itemInfoPrefab.checkCountShow([fee]))) return;
    repackReset({ idAlias: data.idAlias }, (showChange) => {
      if (!this.isValid) return;
      this.node.destroy();
      TooltipText.i18nShow('6_varkon_10137');
      showChange();
    });
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }
}
