import type { Progress } from './goals';

/** Takes one property of a target along. */
export interface Track {
  /** Starts from what the target has now. */
  begin(target: object): void;
  write(target: object, ratio: number): void;
}

type Numbers = Record<string, number>;

/**
 * A property that is read or written every frame. Its accessors are looked up once:
 * thousands of lookups by changing names would cost more than all the rest of a tween.
 */
class Property<V> {
  private readonly getter: (() => V) | undefined;
  private readonly setter: ((value: V) => void) | undefined;

  constructor(
    target: object,
    private readonly key: string,
  ) {
    let owner: object | null = target;
    while (owner && !Object.hasOwn(owner, key)) owner = Object.getPrototypeOf(owner);
    const found = owner && Object.getOwnPropertyDescriptor(owner, key);
    this.getter = found?.get;
    this.setter = found?.set;
  }

  read(target: object): V {
    return this.getter ? this.getter.call(target) : (target as Record<string, V>)[this.key];
  }

  write(target: object, value: V): void {
    if (this.setter) this.setter.call(target, value);
    else (target as Record<string, V>)[this.key] = value;
  }
}

/** The way of one number from where it is to its goal, or by an amount. */
class Course {
  private from = 0;
  private to = 0;
  private seen = 0;

  constructor(
    private readonly goal: number,
    private readonly relative: boolean,
    private readonly progress: Progress | undefined,
  ) {}

  begin(now: number): void {
    this.from = this.seen = now;
    this.to = this.relative ? now + this.goal : this.goal;
  }

  /** Takes along what others did to a relative number since `see`. */
  follow(now: number): void {
    const shift = now - this.seen;
    this.from += shift;
    this.to += shift;
  }

  at(ratio: number): number {
    const { from, to, progress } = this;
    if (progress) return progress(from, to, ratio);
    return ratio === 1 ? to : from + (to - from) * ratio;
  }

  /** Notes what the target made of the number, as it may round or limit it. */
  see(now: number): void {
    this.seen = now;
  }
}

class NumberTrack implements Track {
  private readonly property: Property<number>;
  private readonly course: Course;

  constructor(
    target: object,
    key: string,
    goal: number,
    private readonly relative: boolean,
    progress?: Progress,
  ) {
    this.property = new Property(target, key);
    this.course = new Course(goal, relative, progress);
  }

  begin(target: object): void {
    this.course.begin(this.property.read(target));
  }

  write(target: object, ratio: number): void {
    const { property, course } = this;
    if (this.relative) course.follow(property.read(target));
    property.write(target, course.at(ratio));
    if (this.relative) course.see(property.read(target));
  }
}

/** A value such as a position: read, copied, changed, and assigned back as a whole. */
class ValueTrack implements Track {
  private readonly property: Property<Numbers>;
  private readonly keys: readonly string[];
  private readonly courses: readonly Course[];

  constructor(
    target: object,
    key: string,
    goals: Numbers,
    private readonly relative: boolean,
    progress?: Record<string, Progress>,
  ) {
    this.property = new Property(target, key);
    this.keys = Object.keys(goals);
    this.courses = this.keys.map((field) => new Course(goals[field], relative, progress?.[field]));
  }

  begin(target: object): void {
    const now = this.property.read(target);
    for (let i = 0; i < this.keys.length; i++) this.courses[i].begin(now[this.keys[i]]);
  }

  write(target: object, ratio: number): void {
    const { property, keys, courses, relative } = this;
    const value = { ...property.read(target) };
    for (let i = 0; i < keys.length; i++) {
      if (relative) courses[i].follow(value[keys[i]]);
      value[keys[i]] = courses[i].at(ratio);
    }
    property.write(target, value);
    if (!relative) return;
    const kept = property.read(target);
    for (let i = 0; i < keys.length; i++) courses[i].see(kept[keys[i]]);
  }
}

/** The tracks that lead a target to its goals, or by them. */
export function tracksTo(target: object, goals: object, relative: boolean, progress: object = {}): Track[] {
  const tracks: Track[] = [];
  const ways = progress as Record<string, Progress & Record<string, Progress>>;
  for (const [key, goal] of Object.entries(goals as Record<string, number | Numbers | undefined>)) {
    if (goal === undefined) continue;
    const now = (target as Record<string, number | Numbers>)[key];
    if (typeof goal === 'object') {
      tracks.push(new ValueTrack(target, key, goal, relative, ways[key]));
    } else if (typeof now === 'object') {
      const all = Object.fromEntries(Object.keys(now).map((field) => [field, goal]));
      tracks.push(new ValueTrack(target, key, all, relative, ways[key]));
    } else {
      tracks.push(new NumberTrack(target, key, goal, relative, ways[key]));
    }
  }
  return tracks;
}
