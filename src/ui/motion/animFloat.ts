import { Component, component } from '@/engine';
import { tween } from '@/engine/tween';

/** Floats its node up and down around where it stands. */
@component('animFloat')
export class animFloat extends Component {
  static readonly once = true;
  static readonly settings = ['floatHeight', 'second', 'repead', 'delay', 'randDelay'];

  floatHeight = 15;
  /** For once up and down. */
  second = 4;
  /** How often; 0: for ever. */
  repead = 0;
  delay = 0;
  /** Waits for any time up to `delay`, so that neighbours don't float in step. */
  randDelay = false;

  start(): void {
    const { node, floatHeight, second, repead, delay, randDelay } = this;
    node.y -= floatHeight;
    const floating = tween(node)
      .by(second / 2, { y: 2 * floatHeight })
      .by(second / 2, { y: -2 * floatHeight })
      .repeat(repead > 0 ? repead : Number.POSITIVE_INFINITY);
    tween(node)
      .delay(randDelay ? Math.random() * delay : delay)
      .sequence(floating)
      .start();
  }
}
