import type { Mortal } from '../core/emitter';
import type { Node } from '../core/node';
import type { Easing, EasingName } from './easing';
import type { Goals, MoveOptions } from './goals';
import { Move } from './move';
import { Assign, Call, Delay, HAIR, type Step, UNFINISHED } from './step';
import { tweens } from './tweens';

const NO_PARTS: Tween[] = [];

const isHidden = (target: object): boolean => (target as Partial<Node>).activeInHierarchy === false;
const isDead = (target: object): boolean => (target as Partial<Mortal>).isValid === false;

/**
 * Movements, waits and calls on one target, one after another:
 *
 *     tween(node)
 *       .to(0.2, { x: 10, scale: 1 }, 'sineIn')
 *       .delay(0.5)
 *       .call(() => this.close())
 *       .start();
 *
 * It ends silently when it is stopped or when its target dies: no further step runs.
 */
export class Tween<T extends object = object> implements Step {
  /** How fast it runs, changeable at any time; 1e-9 all but stops it. */
  rate = 1;

  private steps: Step[] = [];
  private index = 0;
  private rounds = 1;
  private round = 0;
  /** Whether the current step has begun. */
  private entered = false;
  /** Tells a new run, started by one of its own steps, from the one before. */
  private runs = 0;

  private running = false;
  private stopped = false;
  private paused = false;
  /** Whether the list of running tweens holds it. */
  scheduled = false;

  private whole: Tween | null = null;
  private parts = NO_PARTS;

  private completed = false;
  private ending: Promise<boolean> | null = null;
  private settle: ((completed: boolean) => void) | null = null;

  constructor(readonly target: T) {}

  // ---- What it does

  /** Moves to these values from those that the target has when the movement begins. */
  to(seconds: number, goals: Goals<T>, how?: EasingName | Easing | MoveOptions<T>): this {
    return this.move(seconds, goals, false, how);
  }

  /** Moves by these amounts; several such movements of one property add up. */
  by(seconds: number, amounts: Goals<T>, how?: EasingName | Easing | MoveOptions<T>): this {
    return this.move(seconds, amounts, true, how);
  }

  delay(seconds: number): this {
    return this.add(new Delay(seconds));
  }

  call(callback: () => void): this {
    return this.add(new Call(callback));
  }

  /** Assigns any properties. As the first step it takes effect within `start`. */
  set(values: Partial<T>): this {
    return this.add(new Assign(this.target, values));
  }

  /** Runs other tweens, of any targets, one after another. They are not started themselves. */
  sequence(...parts: Tween[]): this {
    for (const part of parts) this.add(this.adopt(part));
    return this;
  }

  /** Runs other tweens, of any targets, at the same time, until the last has ended. */
  parallel(...parts: Tween[]): this {
    return this.add(new Parallel(parts.map((part) => this.adopt(part))));
  }

  /** Runs everything so far this many times altogether. */
  repeat(times: number): this {
    const loop = new Tween(this.target);
    loop.steps = this.steps;
    loop.parts = this.parts;
    for (const part of loop.parts) part.whole = loop;
    loop.rounds = times;
    this.steps = [];
    this.parts = NO_PARTS;
    return this.add(this.adopt(loop));
  }

  forever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  // ---- Running it

  /** Starts it, from the top if it runs already. */
  start(): this {
    this.stop();
    this.reset();
    this.begin();
    if (this.isRunning) tweens.add(this);
    else this.end(false);
    return this;
  }

  /** Leaves everything as it is; no completion is called. */
  stop(): void {
    this.stopped = true;
    if (this.running) this.end(false);
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  /** True from its start to its end, also while it is paused. */
  get isRunning(): boolean {
    return this.running;
  }

  /** Settles when it ends: true if it ran through, false if it was stopped or its target died. */
  get finished(): Promise<boolean> {
    this.ending ??= new Promise((resolve) => {
      if (this.runs > 0 && !this.running) resolve(this.completed);
      else this.settle = resolve;
    });
    return this.ending;
  }

  // ---- For the clock and for the tween that it is a part of

  begin(): void {
    this.runs++;
    this.running = !this.stopped && !isDead(this.target);
    this.round = 0;
    this.index = this.rounds > 0 ? 0 : this.steps.length;
    this.entered = false;
    if (this.running) this.enter();
  }

  advance(seconds: number): number {
    const { runs } = this;
    let left = seconds;
    let leftBefore = seconds;
    while (this.running) {
      if (isDead(this.target)) this.end(false);
      else if (this.index === this.steps.length) this.end(true);
      else {
        if (this.isHeld) return UNFINISHED;
        if (!this.entered) this.enter();
        const { rate } = this;
        const rest = this.steps[this.index].advance(left * rate);
        if (rest === UNFINISHED || this.runs !== runs) return UNFINISHED;
        left = rest / rate;
        this.entered = false;
        if (++this.index < this.steps.length || ++this.round >= this.rounds) continue;
        this.index = 0;
        // Endless rounds that take no time run once a frame.
        if (leftBefore - left < HAIR && this.rounds === Number.POSITIVE_INFINITY) return UNFINISHED;
        leftBefore = left;
      }
    }
    return left;
  }

  /** Does something to the tweens of that target in here. */
  visit(target: object, act: (tween: Tween) => void): void {
    if ((this.target as object) === target) act(this);
    else for (const part of this.parts) part.visit(target, act);
  }

  private enter(): void {
    this.entered = true;
    this.steps[this.index]?.begin();
  }

  /** Paused, or part of a tween that is paused or was stopped. One without an end rests while its node is hidden. */
  private get isHeld(): boolean {
    if (this.rounds === Number.POSITIVE_INFINITY && isHidden(this.target)) return true;
    return this.paused || this.rate === 0 || (this.whole !== null && (!this.whole.running || this.whole.isHeld));
  }

  private end(completed: boolean): void {
    this.running = false;
    this.completed = completed;
    this.settle?.(completed);
    this.settle = null;
  }

  private reset(): void {
    this.stopped = this.paused = false;
    if (!this.settle) this.ending = null;
    for (const part of this.parts) part.reset();
  }

  private move(
    seconds: number,
    goals: Goals<T>,
    relative: boolean,
    how: EasingName | Easing | MoveOptions<T> = {},
  ): this {
    const options = typeof how === 'object' ? how : { easing: how };
    return this.add(new Move(this.target, seconds, goals, relative, options));
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }

  private adopt(part: Tween): Tween {
    if (part.running) part.stop();
    part.whole = this;
    if (this.parts === NO_PARTS) this.parts = [];
    this.parts.push(part);
    return part;
  }
}

/** Runs tweens at the same time; it ends with the last of them. */
class Parallel implements Step {
  constructor(private readonly parts: readonly Tween[]) {}

  begin(): void {
    for (const part of this.parts) part.begin();
  }

  advance(seconds: number): number {
    let left = seconds;
    for (const part of this.parts) {
      const rest = part.advance(seconds);
      if (left !== UNFINISHED) left = rest === UNFINISHED ? UNFINISHED : Math.min(left, rest);
    }
    return left;
  }
}

/** Begins a tween. A class that moves itself names its type: `tween<Gauge>(this)`. */
export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);
