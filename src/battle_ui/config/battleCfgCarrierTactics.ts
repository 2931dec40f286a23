import { component } from '@/engine';
import { Diza } from '@/ui/Diza';
import { allTactics, isTacticVisible } from '@/units/carrier/tactics/tactics';
import './battleCfgCarrierTacticsItem';

/** The tactics that the player's merit rank shows, of which each queue uses one. */
@component('battleCfgCarrierTactics')
export class battleCfgCarrierTactics extends Diza {
  start(): void {
    this.initScrollView();
  }

  initScrollView(): void {
    const entries = allTactics()
      .filter(isTacticVisible)
      .map(({ id }) => ({ tacticsId: id }));
    this.$ui._scrollview.$ScrollViewE.initScrollview(entries, 'battleCfgCarrierTacticsItem');
  }
}
