/*
 * Shows a pilot on the side that the event names, a background spine behind it. The pilot's spine
 * decides how long the side stays: its callback switches the node off again.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CutIn } from './CutIn';

const FOLDER = '$bundleBattle/spine/pilotSpine/';

/** The pilot of a unit that uses its best skill. */
@component('battleAnimPilot')
export class battleAnimPilot extends CutIn {
  start(): void {
    Invoke.Event.on(Event.battle_playPilotSpine, this.onEventPlayPilotSpine, this);
  }

  private onEventPlayPilotSpine(teamId: number, driverId: number): void {
    const side = this.of('_node', teamId);
    side.active = true;
    this.playSpine(this.makeSpine(this.of('_rootSpineBg', teamId), `${FOLDER}UI_0082_jstxxg`));
    // The id itself is the file name, so driver 12 needs a spine named `12` in this folder.
    const pilot = this.makeSpine(this.of('_rootSpine', teamId), FOLDER + driverId);
    this.playSpine(pilot, 'skill0', () => {
      side.active = false;
    });
  }
}
