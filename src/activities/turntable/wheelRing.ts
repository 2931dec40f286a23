import { Component, component, type Node } from '@/engine';
import { tween } from '@/engine/tween';

declare module '@/engine/core/node' {
  interface Node {
    readonly $wheelRing: wheelRing;
  }
}

const ROUNDS = 3;
/** So many steps at both ends are slower, each by so much more. */
const SLOW = 8;
const [QUICK, SLOWER] = [0.02, 0.03];
const FADE = 0.2;

/** The steps from one cell of a ring to another, as the seconds from the start at which they light up. */
export function lightTimes(count: number, from: number, to: number): number[] {
  const way = to > from ? to - from + 1 : count - from + to + 1;
  const steps = ROUNDS * count + way;
  let time = 0;
  return Array.from({ length: steps }, (_, k) => {
    const slow = k <= SLOW ? SLOW - k : Math.max(0, k - (steps - SLOW));
    if (k > 0) time += QUICK + SLOWER * slow;
    return time;
  });
}

/**
 * The cells of a wheel, which are the active children of its node: a light runs from one to the next until it stops at the
 * prize. Their nodes named "flash" are the light.
 *
 *     this.$ui._ring.$wheelRing.spin(index, () => getItems.show(…));
 */
@component('wheelRing')
export class wheelRing extends Component {
  private at = 0;
  private done: (() => void) | null = null;

  /** `done` runs in any case, also when the player leaves before. */
  spin(to: number, done: () => void): void {
    const cells = this.node.children.filter((cell) => cell.active);
    const { at } = this;
    this.at = to;
    this.done = done;
    const times = lightTimes(cells.length, at, to);
    for (const [k, time] of times.entries())
      this.scheduleOnce(() => light(cells[(at + k) % cells.length]!.getChildByName('flash')!), time);
    this.scheduleOnce(() => this.finish(), times.at(-1)! + FADE);
  }

  onDisable(): void {
    this.finish();
  }

  private finish(): void {
    const { done } = this;
    this.done = null;
    this.unscheduleAll();
    done?.();
  }
}

function light(flash: Node): void {
  flash.active = true;
  flash.opacity = 255;
  tween(flash)
    .to(FADE, { opacity: 0 })
    .call(() => {
      flash.active = false;
    })
    .start();
}
