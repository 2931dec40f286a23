/*
 * Shows a piece as it is at its highest star, whatever the player owns, with the effects of its
 * stars. A second tab shows the group: its pieces and the bonuses of its steps. Both pages are
 * filled at once, and the tabs only switch which one is visible.
 */
import '@/bag/getItem';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { collectHelper } from '../collectHelper';
import { collectRow } from '../collectTables';
import './collectGroupEffect';
import { groupSteps } from './collectGroupEffects';
import './collectStarEffect';
import { showPiece, showScores, showStars } from './showPiece';

const PIECE = '1';

/** A piece at its best, and the group that it belongs to. */
@component('collectPreview')
export class collectPreview extends PopupView<{ id: number }> {
  protected show({ id }: { id: number }): void {
    const star = collectHelper.getMaxStar(id);
    showPiece(this.$ui, id);
    showStars(this.$ui._starsMaxPrefab, star);
    showScores(this.$ui, id, star);
    this.showEffects(id);
    this.showGroup(id);
    useTabs(this.$ui._tabs, PIECE, (page) => {
      this.$ui._piece.active = page === PIECE;
      this.$ui._group.active = page !== PIECE;
    });
  }

  private showEffects(id: number): void {
    const stars = Invoke.Config.getRowInfos('collect_star', 'id', id).map(({ star }) => ({ id, star }));
    const { $ScrollViewE } = this.$ui._effects;
    $ScrollViewE.initScrollview(stars, 'collectStarEffect');
    // Brings the last row into view; with 5 rows that is index 4.
    $ScrollViewE.scrollToIndex(stars.length - 1);
  }

  private showGroup(id: number): void {
    // Group 0 stands in when the piece has no row.
    const group = collectRow(id)?.group ?? 0;
    // Pieces that the player lacks are greyed; the rest of the popup does not ask what is owned.
    const pieces = Invoke.Config.getRowInfos('collect', 'group', group).map((row) => ({
      id: row.id,
      bGray: !collectHelper.isCollectById(row.id),
      isPlayColorEffect: false,
    }));
    this.$ui._pieces.$ScrollViewE.initScrollview(pieces, 'getItem');
    this.$ui._steps.$ScrollViewE.initScrollview(groupSteps(group), 'collectGroupEffect');
  }
}
