import type { Node } from '@/engine';
import { type Tween, tween } from '@/engine/tween';
import { BattleData } from '../BattleData';
import { BattleTweenMgr } from '../BattleTweenMgr';

/** Starts a movement that follows the battle's speed. */
export function run<T extends object>(movement: Tween<T>): Tween<T> {
  BattleTweenMgr.registerTween(movement.start(), BattleData.timeScale);
  return movement;
}

/** Calls back after so much time of the battle, if the node is still there. */
export function after(node: Node, seconds: number, callback: () => void): void {
  run(tween(node).delay(seconds).call(callback));
}
