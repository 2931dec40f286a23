/*
 * Gives the star dialog the kind, head and request of pilots, and the path of the prefab for the
 * result.
 */
import { component } from '@/engine';
import type { PilotRecord } from './pilotData';
import './pilotHead';
import { pilotHelper } from './pilotHelper';
import { StarDialog } from './StarDialog';

/** A pilot's next star. */
@component('pilotUpStarPrefab')
export class pilotUpStarPrefab extends StarDialog {
  protected readonly kind = 'pilot';
  protected readonly result = 'mainScene/prefabs/pilotPrefab/pilotUpStarSuccPrefab';
  protected id: number | undefined;

  setData(id: number): void {
    this.id = id;
    // An id that comes before the start is just stored, and nothing is drawn yet.
    if (this.isStarted) this.updateUI();
  }

  protected showHead(): void {
    this.$ui._pilotHead.$pilotHead.setData(this.id);
  }

  /**
   * `done` runs before the helper has the pilots' reminder counted again.
   */
  protected raise({ id }: PilotRecord, done: () => void): void {
    pilotHelper.upgradeStar({ id }, done);
  }
}
