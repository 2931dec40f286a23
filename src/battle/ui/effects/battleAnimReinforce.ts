/*
 * On its event, writes the name of the given id on one side, switches that side on, plays a spine
 * and slides the name in.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CutIn } from './CutIn';

/**
 * With y at 0 the name comes in level, on the height at which it rests.
 */
const OUTSIDE = { x: -540, y: 0 };

/** The name of a unit that comes to the side's support. */
@component('battleAnimReinforce')
export class battleAnimReinforce extends CutIn {
  start(): void {
    Invoke.Event.on(Event.battle3d_playReinforceSpine, this.onEventPlayReinforceSpine, this);
  }

  private onEventPlayReinforceSpine(teamId: number, id: number): void {
    const name = this.of('_labReinforce', teamId);
    // The text is set before the node is switched on, so the name of an earlier unit doesn't show.
    name.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    this.of('_nodeReinforce', teamId).active = true;
    this.playSpine(this.makeSpine(this.of('_rootSpineReinforce', teamId), 'spine/uiSpine/UI_0016_zyj'), 'run');
    this.slideIn(name, teamId, OUTSIDE);
  }
}
