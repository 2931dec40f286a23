/*
 * Runs one timed movement of a tween: `begin` resets the clock, and each `advance` adds seconds,
 * eases the share of time that has passed and lets every track write its property.
 */
import { type Easing, easings } from './easing';
import type { Goals, MoveOptions } from './goals';
import { HAIR, type Step, UNFINISHED } from './step';
import { type Track, tracksTo } from './track';

/** Moves properties of the target to their goals, or by them. */
export class Move<T extends object> implements Step {
  private readonly ease: Easing;
  private elapsed = 0;
  private begun = false;
  /**
   * Made at the first advance and kept for later rounds; each round just reads its start values
   * anew.
   */
  private tracks: Track[] | null = null;

  constructor(
    private readonly target: T,
    private readonly duration: number,
    private readonly goals: Goals<T>,
    private readonly relative: boolean,
    private readonly options: MoveOptions<T>,
  ) {
    const { easing = 'linear' } = options;
    this.ease = typeof easing === 'string' ? easings[easing] : easing;
  }

  begin(): void {
    this.elapsed = 0;
    this.begun = false;
  }

  advance(seconds: number): number {
    const { target } = this;
    this.tracks ??= tracksTo(target, this.goals, this.relative, this.options.progress);
    if (!this.begun) {
      // Only now, so that it starts from the values of this very moment.
      this.begun = true;
      for (const track of this.tracks) track.begin(target);
    }
    this.elapsed += seconds;
    const left = this.elapsed - this.duration;
    const arrived = left > -HAIR;
    // Arrival passes exactly 1, which also keeps a duration of 0 from dividing by zero.
    const ratio = this.ease(arrived ? 1 : this.elapsed / this.duration);
    for (const track of this.tracks) track.write(target, ratio);
    this.options.onUpdate?.(target, ratio);
    // A move of 0.1 s given 0.25 s returns the 0.15 s left for the next step. A tiny negative rest
    // becomes 0, as negative results mean unfinished.
    return arrived ? Math.max(left, 0) : UNFINISHED;
  }
}
