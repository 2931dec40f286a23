/*
 * Plays the roll of a die, holds the rolled number for half a second, then hides the node and
 * calls done. A failed load or a start animation that can't be played goes straight to end, so the
 * waiting move still continues.
 */
import '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { tween } from '@/engine/tween';

const DICE = 'spine/uiSpine/0026_tz';
const SHOWN = 0.5;

/** Lets the die roll and shows the number for a moment. */
export function throwDice(node: Node, num: number, done: () => void): void {
  const end = (): void => {
    node.active = false;
    done();
  };
  node.active = true;
  const roll = (): void => {
    const start = node.$Skeleton.setAnimation(0, 'start', false);
    const show = (): void => {
      // Looped, so that the number stays in motion until the tween ends it; for 4 this is 'run4'.
      node.$Skeleton.setAnimation(0, `run${num}`, true);
      tween(node).delay(SHOWN).call(end).start();
    };
    if (start) start.onComplete = show;
    else end();
  };
  Invoke.Loader.loadSpineSkeleton(DICE, node.$Skeleton, roll, end);
}
