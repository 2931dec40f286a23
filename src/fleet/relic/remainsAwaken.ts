/*
 * Fills the window that follows an awakening, with the relic's icon and its gains at the current
 * star.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ResultView } from '@/ui/screens/ResultView';
import './relicGains';

/** A relic has awakened. */
@component('remainsAwaken')
export class remainsAwaken extends ResultView<{ pilotIdAlias: string }> {
  protected show({ pilotIdAlias }: { pilotIdAlias: string }): void {
    const relic = Invoke.pilotData.getDataByIdAlias(pilotIdAlias, true);
    // Without a record for the alias nothing is filled in.
    if (!relic) return;
    const { id, star } = relic;
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    this.$ui._gains.$relicGains.setData({ id, star, isAwakened: true });
  }
}
