import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { EquipRecord } from '@/units/gear/equipData';
import { equipPromoteHelper } from './equipPromoteHelper';
import './equipPromoteRefineItem';
import './equipPromoteRefineSuccPrefab';
import type { equipPromoteRefineSuccPrefab } from './equipPromoteRefineSuccPrefab';
import { PromotePanel } from './PromotePanel';
import { showRefineGains, starRow } from './refineGains';

const SUCCESS = 'mainScene/prefabs/CardDetails/cardEquip/equipPromoteRefineSuccPrefab';

/** Raises the stars of a piece that has reached the cap of its strength. */
@component('equipPromoteRefinePrefab')
export class equipPromoteRefinePrefab extends PromotePanel {
  private get cost() {
    return starRow((this.data!.star ?? 0) + 1)?.getValFromColName('expend', true) || [];
  }

  protected show(piece: EquipRecord): void {
    showRefineGains(this.$ui, piece, piece.star, '+');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.cost);
    // The next star costs more, and lies beneath the result of the last one.
    this.$ui._btn_all.awaitsRest = true;
  }

  _onBtn_allTouchEnd(): void {
    const { idAlias } = this.data!;
    if (!Invoke.Bag.isHaveNeed(this.cost)) {
      TooltipText.i18nShow('equip_26');
      return;
    }
    const before = Invoke.equipData.getDataByIdAlias(idAlias);
    equipPromoteHelper.equipPromoteStarUp({ idAlias }, () => this.celebrate(before));
  }

  @isComponentValid()
  private celebrate(before: EquipRecord | null): void {
    this.announce();
    Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTEREFINE);
    openScreen<equipPromoteRefineSuccPrefab>(SUCCESS, 'Canvas', before);
  }
}
