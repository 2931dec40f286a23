/*
 * Gives the level dialog what is particular to pilots: their kind, their head and the request that
 * raises them.
 */
import { component } from '@/engine';
import { LevelDialog } from './LevelDialog';
import type { PilotRecord } from './pilotData';
import './pilotHead';
import { pilotHelper } from './pilotHelper';

/** Raises a pilot level by level. */
@component('pilotStrongUpPrefab')
export class pilotStrongUpPrefab extends LevelDialog {
  protected readonly kind = 'pilot';
  protected id: number | undefined;

  setData(id: number): void {
    this.id = id;
    // Before the start the id is only kept; drawing has to wait until the component has started.
    if (this.isStarted) this.updateUI();
  }

  protected showHead(): void {
    this.$ui._pilotHead.$pilotHead.setData(this.id);
  }

  protected raise({ id }: PilotRecord, done: () => void): void {
    pilotHelper.upgradeLevel({ id }, done);
  }
}
