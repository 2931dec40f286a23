import type { Mortal } from './emitter';
import { fault } from './fault';

/** A timer's owner: its timers stand still while it is inactive and end when it dies. */
export interface TimerOwner extends Mortal {
  readonly isRunning?: boolean;
}

export type TimerCallback = (seconds: number) => void;

interface Timer {
  readonly owner: TimerOwner | null;
  readonly callback: TimerCallback;
  interval: number;
  /** Calls still to come. */
  left: number;
  due: number;
  since: number;
  dead: boolean;
}

/** The engine's timers, in seconds of its own clock. Scheduling a callback again replaces its timer. */
export class Timers {
  private list: Timer[] = [];

  get count(): number {
    return this.list.length;
  }

  /** Calls back every `interval` seconds (0: every frame), first after `delay`. */
  schedule(
    owner: TimerOwner | null,
    callback: TimerCallback,
    interval = 0,
    calls = Number.POSITIVE_INFINITY,
    delay = interval,
  ): void {
    this.cancel(owner, callback);
    this.list.push({ owner, callback, interval, left: calls, due: delay, since: 0, dead: false });
  }

  cancel(owner: TimerOwner | null, callback?: TimerCallback): void {
    for (const timer of this.list) {
      if (timer.owner === owner && (!callback || timer.callback === callback)) timer.dead = true;
    }
  }

  clear(): void {
    for (const timer of this.list) timer.dead = true;
    this.list = [];
  }

  step(seconds: number): void {
    const list = this.list;
    if (list.length === 0) return;
    let anyDead = false;
    // A timer made meanwhile begins with the next frame.
    for (let i = 0, count = list.length; i < count; i++) {
      const timer = list[i];
      if (timer.owner?.isValid === false) timer.dead = true;
      if (!timer.dead && timer.owner?.isRunning !== false) this.advance(timer, seconds);
      anyDead ||= timer.dead;
    }
    if (anyDead) this.list = this.list.filter((timer) => !timer.dead);
  }

  private advance(timer: Timer, seconds: number): void {
    timer.due -= seconds;
    timer.since += seconds;
    // A hair of tolerance: ten steps of 0.1 make one second.
    while (timer.due <= 1e-9 && !timer.dead) {
      const elapsed = timer.interval === 0 ? timer.since : timer.since + Math.min(timer.due, 0);
      timer.since -= elapsed;
      timer.due += timer.interval;
      if (--timer.left <= 0) timer.dead = true;
      try {
        timer.callback.call(timer.owner, elapsed);
      } catch (error) {
        fault('a timer', error);
        // One that fails every frame would flood the log.
        if (timer.interval === 0) timer.dead = true;
      }
      if (timer.interval === 0) {
        timer.due = timer.since = 0;
        return;
      }
    }
  }
}
