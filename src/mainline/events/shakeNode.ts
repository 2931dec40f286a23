import { Invoke } from '@/core/services';
import type { Node, Vec2 } from '@/engine';
import { type Tween, tween } from '@/engine/tween';

interface Shake {
  times?: number;
  /** In seconds. */
  duration?: number;
  /** How far it goes from its place. */
  amp?: number;
  srcPos?: Vec2;
  /** How far up and down it may go. */
  maxY?: number;
}

const HOME_SECONDS = 0.3;

/** Shakes a node about a place, where it ends. */
export function shakeNode(node: Node, { times = 12, duration = 0.4, amp = 3, srcPos, maxY }: Shake = {}): Tween<Node> {
  Invoke.AudioMgr.playSound('shake');
  const home = { x: node.x, y: node.y };
  const { x, y } = srcPos ?? home;
  const clamp = (value: number) => (maxY === undefined ? value : Math.max(-maxY, Math.min(maxY, value)));
  const shaking = tween(node);
  for (let i = 1; i < times; i++) {
    const angle = Math.random() * 2 * Math.PI;
    shaking.to(duration / times, { x: x + amp * Math.cos(angle), y: clamp(y + amp * Math.sin(angle)) });
  }
  return shaking
    .to(duration / times, { x, y: clamp(y) })
    .to(HOME_SECONDS, home)
    .start();
}
