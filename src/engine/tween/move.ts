import { type Easing, easings } from './easing';
import type { Goals, MoveOptions, Progress } from './goals';
import { HAIR, type Step, UNFINISHED } from './step';

type Numbers = Record<string, number>;

/** One number on its way from where it is to its goal. */
class Course {
  private from = 0;
  private to = 0;
  private seen = 0;

  constructor(
    readonly key: string,
    private readonly goal: number,
    private readonly relative: boolean,
    private readonly progress: Progress | undefined,
  ) {}

  begin(holder: Numbers): void {
    this.from = this.seen = holder[this.key];
    this.to = this.relative ? this.from + this.goal : this.goal;
  }

  write(holder: Numbers, ratio: number): void {
    if (this.relative) {
      // Takes along what others did to the number meanwhile.
      const shift = holder[this.key] - this.seen;
      this.from += shift;
      this.to += shift;
    }
    const { from, to, progress } = this;
    holder[this.key] = progress ? progress(from, to, ratio) : ratio === 1 ? to : from + (to - from) * ratio;
  }

  /** Remembers what became of the written number, as its holder may round or limit it. */
  check(holder: Numbers): void {
    if (this.relative) this.seen = holder[this.key];
  }
}

/** A value such as a position: read as a copy, changed, and assigned back. */
interface ValueCourse {
  readonly key: string;
  readonly fields: readonly Course[];
}

/** Moves numbers and values of the target to their goals, or by them. */
export class Move<T extends object> implements Step {
  private readonly ease: Easing;
  private elapsed = 0;
  private begun = false;
  private numbers: Course[] | null = null;
  private readonly values: ValueCourse[] = [];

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
    if (!this.begun) this.leave();
    this.elapsed += seconds;
    const left = this.elapsed - this.duration;
    const arrived = left > -HAIR;
    const ratio = this.ease(arrived ? 1 : this.elapsed / this.duration);
    this.write(ratio);
    this.options.onUpdate?.(this.target, ratio);
    return arrived ? Math.max(left, 0) : UNFINISHED;
  }

  /** Starts from the values that the target has now. */
  private leave(): void {
    this.begun = true;
    const numbers = this.numbers ?? this.plan();
    const holder = this.target as Numbers;
    for (const course of numbers) course.begin(holder);
    for (const { key, fields } of this.values) {
      const value = (this.target as Record<string, Numbers>)[key];
      for (const field of fields) field.begin(value);
    }
  }

  private plan(): Course[] {
    const numbers: Course[] = [];
    const ways = (this.options.progress ?? {}) as Record<string, Progress & Record<string, Progress>>;
    for (const [key, goal] of Object.entries(this.goals as Record<string, number | Numbers | undefined>)) {
      if (goal === undefined) continue;
      const now = (this.target as Record<string, number | Numbers>)[key];
      if (typeof now === 'object') {
        const goals =
          typeof goal === 'object' ? goal : Object.fromEntries(Object.keys(now).map((field) => [field, goal]));
        const fields = Object.entries(goals).map(
          ([field, to]) => new Course(field, to, this.relative, ways[key]?.[field]),
        );
        this.values.push({ key, fields });
      } else {
        numbers.push(new Course(key, goal as number, this.relative, ways[key]));
      }
    }
    this.numbers = numbers;
    return numbers;
  }

  private write(ratio: number): void {
    const holder = this.target as Numbers;
    for (const course of this.numbers!) {
      course.write(holder, ratio);
      course.check(holder);
    }
    for (const { key, fields } of this.values) {
      const values = this.target as Record<string, Numbers>;
      const value = { ...values[key] };
      for (const field of fields) field.write(value, ratio);
      values[key] = value;
      if (!this.relative) continue;
      const kept = values[key];
      for (const field of fields) field.check(kept);
    }
  }
}
