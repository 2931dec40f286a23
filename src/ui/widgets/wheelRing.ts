import { Component, component, type Node } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';

declare module '@/engine/core/node' {
  interface Node {
    readonly $wheelRing: wheelRing;
  }
}

const ROUNDS = 3;
const FADE = 0.2;

/** How a light runs, in seconds. */
export interface Pace {
  /** From one cell to the next. */
  quick: number;
  /** So many steps at both ends take longer, each by so much more. */
  slowSteps: number;
  slower: number;
}

const USUAL: Pace = { quick: 0.02, slowSteps: 8, slower: 0.03 };

/** The steps from one cell of a ring to another, as the seconds from the start at which they light up. */
export function lightTimes(
  count: number,
  from: number,
  to: number,
  { quick, slowSteps, slower }: Pace = USUAL,
): number[] {
  const way = to > from ? to - from + 1 : count - from + to + 1;
  const steps = ROUNDS * count + way;
  let time = 0;
  return Array.from({ length: steps }, (_, k) => {
    const slow = k <= slowSteps ? slowSteps - k : Math.max(0, k - (steps - slowSteps));
    if (k > 0) time += quick + slower * slow;
    return time;
  });
}

interface Prize {
  id: number;
  num: number;
}

/** Where the light has to stop: on what was won, or at least on that item if no cell has the same amount of it. */
export function placeOfPrize(prizes: readonly (Prize | undefined)[], won: Prize | undefined): number {
  const isSame = (prize: Prize | undefined): boolean => prize?.id === won?.id;
  const exact = prizes.findIndex((prize) => isSame(prize) && prize?.num === won?.num);
  return Math.max(0, exact < 0 ? prizes.findIndex(isSame) : exact);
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
  spin(to: number, done: () => void, pace?: Pace): void {
    const cells = this.node.children.filter((cell) => cell.active);
    const { at } = this;
    const times = lightTimes(cells.length, at, to, pace);
    let [time, k] = [0, 0];
    const run = (seconds: number): void => {
      time += seconds;
      for (; k < times.length && times[k] <= time; k++) {
        light(cells[(at + k) % cells.length].getChildByName('flash')!);
      }
      if (time >= times.at(-1)! + FADE) this.finish();
    };
    this.at = to;
    this.done = done;
    this.schedule(run);
    run(0);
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
  stopTweens(flash);
  flash.active = true;
  flash.opacity = 255;
  tween(flash)
    .to(FADE, { opacity: 0 })
    .call(() => {
      flash.active = false;
    })
    .start();
}
