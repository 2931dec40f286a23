import { fault } from '../core/fault';

/** What `advance` returns while a step goes on. */
export const UNFINISHED = -1;

/** One step of a tween. */
export interface Step {
  /** Makes it ready to run, possibly once more. */
  begin(): void;
  /** Goes on by some seconds and returns those it did not need, or `UNFINISHED`. */
  advance(seconds: number): number;
}

/** Ten steps of 0.1 s must end with one of 1 s, so a step may end by a hair too early. */
export const HAIR = 1e-9;

export class Delay implements Step {
  private elapsed = 0;

  constructor(private readonly duration: number) {}

  begin(): void {
    this.elapsed = 0;
  }

  advance(seconds: number): number {
    this.elapsed += seconds;
    const left = this.elapsed - this.duration;
    return left > -HAIR ? Math.max(left, 0) : UNFINISHED;
  }
}

export class Call implements Step {
  constructor(private readonly callback: () => void) {}

  begin(): void {}

  advance(seconds: number): number {
    try {
      this.callback();
    } catch (error) {
      fault('a call of a tween', error);
    }
    return seconds;
  }
}

/** Takes effect when its turn begins: a tween that starts with it shows no frame of the old state. */
export class Assign<T extends object> implements Step {
  constructor(
    private readonly target: T,
    private readonly values: Partial<T>,
  ) {}

  begin(): void {
    Object.assign(this.target, this.values);
  }

  advance(seconds: number): number {
    return seconds;
  }
}
