import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';

/** Who has no place on the adventure map. */
const NERO = 'nero_guaji';

/** The size and height of Nero, and of the units, who are drawn larger. */
export interface Poses {
  nero: readonly [scale: number, y: number];
  unit: readonly [scale: number, y: number];
}

const SLIDE = 150;

/** Puts a speaking character on a skeleton's node. */
export function showCharacter(node: Node, name: string, poses: Poses): void {
  const isNero = name === NERO;
  const [scale, y] = isNero ? poses.nero : poses.unit;
  node.setScale(scale, scale, scale);
  node.y = y;
  const path = isNero ? `spine/uiSpine/${name}` : `$bundleRes/public/adventureMap/heroSpine/${name}`;
  Invoke.Loader.loadSpineSkeleton(path, node.$Skeleton, () =>
    node.$Skeleton.setAnimation(0, isNero ? 'wait1' : 'zm_run', true),
  );
}

/** The character slides in from the left or the right, then the bubble appears. */
export function enter(character: Node, bubble: Node, from: -1 | 1 = -1): void {
  for (const node of [character, bubble]) stopTweens(node);
  character.x = from * SLIDE;
  character.opacity = bubble.opacity = 0;
  tween(character).to(0.2, { x: 0, opacity: 255 }).start();
  tween(bubble).delay(0.3).to(0.2, { opacity: 255 }).start();
}
