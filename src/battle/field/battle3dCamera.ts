import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import type { Shake } from '../play/animationEvents';
import { run } from '../play/pace';

const STEP = 0.05;

/** Holds the camera of a battle, and shakes it about the place where it is. */
@component('battle3dCamera')
export class battle3dCamera extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.camera3d_shake, this.shake, this);
  }

  private shake({ duration, minR, maxR }: Shake): void {
    const shaking = tween(this.node);
    let angle = 0;
    // Seconds from frames may lie a hair above a whole number of steps.
    for (let left = Math.ceil(duration / STEP - 1e-6); left > 0; left--) {
      angle += (45 + 270 * Math.random()) * (Math.PI / 180);
      const radius = minR + Math.random() * (maxR - minR);
      shaking.to(STEP, { x: radius * Math.cos(angle), y: radius * Math.sin(angle) });
    }
    run(shaking.set({ x: 0, y: 0 }));
  }
}
