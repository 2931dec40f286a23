import { component } from '@/engine';
import { allTactics, isTacticVisible } from '@/fleet/carrier/tactics/tactics';
import { Diza } from '@/ui/screens/Diza';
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
