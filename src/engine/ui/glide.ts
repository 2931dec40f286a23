/** How quickly a released list slows down, per second. */
const FRICTION = 2.6;
/** How hard an end pulls back what went beyond it. */
const PULL = 12;
/** Units per second, and units, below which nobody sees a movement. */
const REST_SPEED = 12;
const REST_DISTANCE = 0.4;

/** One coordinate of a list that was let go: it slows down, and comes back from beyond its ends. */
export class Glide {
  isResting = false;

  constructor(public speed: number) {}

  /** The next value; the ends may differ from step to step. */
  step(value: number, low: number, high: number, bounces: boolean, seconds: number): number {
    const end = Math.min(high, Math.max(low, value));
    const next = value === end ? this.slow(value, seconds) : this.pullBack(value, end, seconds);
    if (!bounces && (next < low || next > high)) this.speed = 0;
    this.isResting = this.speed === 0;
    return this.isResting ? Math.min(high, Math.max(low, next)) : next;
  }

  private slow(value: number, seconds: number): number {
    const left = Math.exp(-FRICTION * seconds);
    const way = (this.speed * (1 - left)) / FRICTION;
    this.speed *= left;
    if (Math.abs(this.speed) < REST_SPEED) this.speed = 0;
    return value + way;
  }

  /** A spring that doesn't swing, solved exactly, so that slow frames end at the same place. */
  private pullBack(value: number, end: number, seconds: number): number {
    const left = Math.exp(-PULL * seconds);
    const push = this.speed + PULL * (value - end);
    const beyond = (value - end + push * seconds) * left;
    this.speed = (this.speed - PULL * push * seconds) * left;
    if (Math.abs(this.speed) < REST_SPEED && Math.abs(beyond) < REST_DISTANCE) this.speed = 0;
    return end + beyond;
  }
}
