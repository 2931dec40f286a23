import { once } from 'es-toolkit';
import type { Node } from '@/engine';
import { type Tween, tween } from '@/engine/tween';
import { BattleData } from '../BattleData';
import { BattleTweenMgr } from '../BattleTweenMgr';
import type { Done } from './flow';

/** Starts a movement that follows the battle's speed. */
export function run<T extends object>(movement: Tween<T>): Tween<T> {
  BattleTweenMgr.registerTween(movement.start(), BattleData.timeScale);
  return movement;
}

/**
 * Calls back once: when that is called, or after so much time of the battle. What others have made may never answer,
 * and then the battle goes on without it.
 */
export function within(node: Node, seconds: number, late: () => void, done: Done): Done {
  const patience = run(
    tween(node)
      .delay(seconds)
      .call(() => {
        late();
        next();
      }),
  );
  const next = once(() => {
    patience.stop();
    done();
  });
  return next;
}

/** Calls back after so much time of the battle, if the node is still there. */
export function after(node: Node, seconds: number, callback: () => void): void {
  run(tween(node).delay(seconds).call(callback));
}
