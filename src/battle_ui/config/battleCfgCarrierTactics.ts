import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/Diza';
import { meritoriousHelper } from '@/units/merit/meritoriousHelper';
import './battleCfgCarrierTacticsItem';

/** The tactics that the player's merit rank shows, of which each queue uses one. */
@component('battleCfgCarrierTactics')
export class battleCfgCarrierTactics extends Diza {
  start(): void {
    this.initScrollView();
  }

  initScrollView(): void {
    const { level = 0 } = meritoriousHelper.getSerData();
    const entries = Invoke.Config.getRowInfos('tactics')
      .filter(({ need_meritorious: [need = 0] }) => level >= need)
      .map(({ id }) => ({ tacticsId: id }));
    this.$ui._scrollview.$ScrollViewE.initScrollview(entries, 'battleCfgCarrierTacticsItem');
  }
}
