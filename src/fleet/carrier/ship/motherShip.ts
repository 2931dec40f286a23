/*
 * Finds the skeleton of a tech in the `mothership_tech` table and leaves loading and playing to
 * `SpineView`; `setTechId` loads only when the id differs from the one before.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $motherShip: motherShip;
  }
}

/**
 * The ship of a tech:
 *
 *     this.$ui._motherShip.$motherShip.setTechId(techId);
 *     this.$ui._motherShip.$motherShip.playAnimation('idle', true);
 */
@component('motherShip')
export class motherShip extends SpineView {
  techId: number | null = null;
  lastTechId: number | null = null;

  setTechId(techId: number): void {
    this.lastTechId = this.techId;
    this.techId = techId;
    if (techId !== this.lastTechId) this.loadSpineSkeleton(techId);
  }

  loadSpineSkeleton(techId: number): void {
    const spine = Invoke.Config.getRowAttr('mothership_tech', 'type', techId, 'spine');
    // A tech without a `spine` starts no load, so the skeleton shown before stays.
    if (spine) this.load(`spine/shipSpine/${spine}`);
  }
}
