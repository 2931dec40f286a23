/*
 * Sends a state machine round three states and logs each enter, update and exit. Conditions on the
 * frame counter drive the circle, and two timers ask for transitions as well.
 */
import { logger } from '@/core/Logger';
import { Fsm } from '@/devtools/adventure/Fsm';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';

const [kState0, kState1, kState2] = [0, 1, 2];

/** Runs a machine of states and logs what it does. */
@component('FsmDemo')
export class FsmDemo extends Popup {
  private readonly fsm = new Fsm();
  private frame = 0;

  start(): void {
    const { fsm } = this;
    for (const state of [kState0, kState1, kState2]) {
      const log = (what: string) => () => logger.log('FsmDemo', `state${state} ${what}`);
      fsm.configStateInfo(state).AddOnEnter(log('enter')).AddOnUpdate(log('update')).AddOnExit(log('exit'));
    }
    // True on multiples: every(77) holds at frames 77, 154 and so on.
    const every = (frames: number) => () => this.frame % frames === 0;
    fsm.configTransitionInfo(kState0, kState1).SetTransition(every(77), true);
    fsm.configTransitionInfo(kState1, kState2).SetTransition(every(177), true);
    fsm.configTransitionInfo(kState2, kState0).SetTransition(every(277), true);
    fsm.start(kState0);
    this.scheduleOnce(() => fsm.transition(kState1), 0.5);
    this.scheduleOnce(() => fsm.transition(kState2), 1);
  }

  update(): void {
    // Counted before the tick, so the first tick sees 1; 0 would be a multiple of all three
    // numbers.
    this.frame++;
    this.fsm.tick(true);
  }
}
