import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $ShakeNode: ShakeNode;
  }
}

const STEP_SECONDS = 0.05;

/**
 * Shakes its node about the parent's origin, where it has to lie; a tap on it does so too.
 *
 *     holder.$ShakeNode.shake(12 / 30, 5, 10);
 */
@component('ShakeNode')
export class ShakeNode extends Diza {
  static readonly settings = ['duration', 'minR', 'maxR'];

  duration = 0.2;
  /** The least and the greatest distance from the middle. */
  minR = 5;
  maxR = 10;

  shake(duration: number, minR: number, maxR: number): void {
    const shaking = tween(this.node);
    let angle = 0;
    // Seconds from frames may lie a hair above a whole number of steps.
    for (let left = Math.ceil(duration / STEP_SECONDS - 1e-6); left > 0; left--) {
      angle += 45 + Math.floor(270 * Math.random());
      const radius = minR + Math.floor(Math.random() * (maxR - minR));
      const radians = (angle * Math.PI) / 180;
      shaking.to(STEP_SECONDS, { x: radius * Math.cos(radians), y: radius * Math.sin(radians) });
    }
    shaking.set({ x: 0, y: 0 }).start();
  }

  _onTouchEnd(): void {
    this.shake(this.duration, this.minR, this.maxR);
  }
}
