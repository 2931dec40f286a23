/*
 * Shows a piece's stars and scores before and after its rise. The star is read from collectHelper,
 * not from the data, so the piece must already have its new star when this opens: at star 4 it
 * compares 3 with 4.
 */
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ResultView } from '@/ui/screens/ResultView';
import { UIHelper } from '@/ui/UIHelper';
import { collectHelper } from '../collectHelper';
import { showScores, showStars } from './showPiece';

interface Risen {
  id: number;
  /** Runs when the player has seen it. */
  cbClose?(): void;
}

/** A piece has got a star. */
@component('collectUpStarSucc')
export class collectUpStarSucc extends ResultView<Risen> {
  start(): void {
    super.start();
    UIHelper.showStarUpSuccAni(this);
  }

  protected show({ id }: Risen): void {
    const star = collectHelper.getStarById(id);
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    showStars(this.$ui._starsBefore, star - 1);
    showStars(this.$ui._starsAfter, star);
    showScores(this.$ui, id, star - 1, star);
  }

  /**
   * Tied to the end of the component, so cbClose does not depend on how the view was closed.
   */
  onDestroy(): void {
    this.data?.cbClose?.();
  }
}
