import { fault } from '../core/fault';
import type { Timeline } from './keys';
import type { Pose } from './pose';
import type { Animation, SkeletonData, SkeletonEvent } from './skeleton-data';

export type CompleteListener = (entry: TrackEntry) => void;
export type EventListener = (entry: TrackEntry, event: SkeletonEvent) => void;

/** A hair of tolerance: ten steps of 0.1 make one second. */
const HAIR = 1e-9;

/** Plays where there is no skeleton yet. */
const NOTHING: Animation = { name: '', duration: 0, timelines: [], events: [] };

/** One playing of an animation. */
export class TrackEntry {
  /** Called at the end, or of every round if it loops. */
  onComplete: CompleteListener | null = null;
  onEvent: EventListener | null = null;
  /** Seconds since it began, over all rounds. */
  trackTime = 0;

  // The rest is for `Tracks` alone.

  animation = NOTHING;
  /** Seconds into the present round. */
  time = 0;
  nextEvent = 0;
  hasCompleted = false;
  /** It stands at its end for good. */
  isDone = false;
  /** It was replaced: what it had still to tell is void. */
  isDropped = false;
  /** It was started before there was a skeleton. */
  isEarly = false;

  constructor(
    readonly animationName: string,
    readonly loop: boolean,
  ) {}

  begin(): void {
    this.time = this.trackTime = this.nextEvent = 0;
    this.isDone = false;
  }
}

interface Track {
  entry: TrackEntry | null;
  queue: TrackEntry[];
  /** Seconds that the emptied track takes to fade, and what is left of them. */
  fade: number;
  fadeLeft: number;
}

/**
 * Plays the animations of one skeleton. A later track acts over the earlier ones.
 *
 * Listeners run after the pose is complete, never in the caller's own turn, and may start other animations. One that
 * does not exist, or whose skeleton is missing, completes with the next step, so that nobody waits for it for ever.
 */
export class Tracks {
  onComplete: CompleteListener | null = null;
  onEvent: EventListener | null = null;
  /** The skeleton is being loaded: animations wait for it. */
  isWaiting = false;

  private data: SkeletonData | null = null;
  private pose: Pose | null = null;
  private readonly tracks: Track[] = [];
  private readonly news: { readonly entry: TrackEntry; readonly event: SkeletonEvent | null }[] = [];
  private applied: Timeline[] = [];
  private hasChanged = false;

  /** Goes on with the same animations on another skeleton; what was started without one begins now. */
  show(data: SkeletonData | null, pose: Pose | null): void {
    this.data = data;
    this.pose = pose;
    this.isWaiting = false;
    this.applied = [];
    this.hasChanged = true;
    for (const { entry, queue } of this.tracks) {
      if (entry) this.cast(entry);
      for (const next of queue) this.cast(next);
    }
  }

  set(track: number, name: string, loop: boolean): TrackEntry {
    const entry = new TrackEntry(name, loop);
    this.cast(entry);
    this.replace(this.track(track), entry);
    return entry;
  }

  /** Plays after what the track plays; a loop finishes its round first. */
  add(track: number, name: string, loop: boolean): TrackEntry {
    const state = this.track(track);
    if (!state.entry || state.entry.isDone || state.fade > 0) return this.set(track, name, loop);
    const entry = new TrackEntry(name, loop);
    this.cast(entry);
    state.queue.push(entry);
    return entry;
  }

  /** Empties a track; what it showed fades within `seconds`. */
  empty(track: number, seconds = 0): void {
    const state = this.tracks[track];
    if (!state?.entry) return;
    if (seconds <= 0) {
      this.replace(state, null);
      return;
    }
    this.drop(state);
    state.fade = state.fadeLeft = seconds;
  }

  clear(): void {
    for (const track of this.tracks) this.replace(track, null);
  }

  /** What plays on a track, its end pose included. */
  current(track: number): TrackEntry | null {
    const state = this.tracks[track];
    return state && state.fade === 0 ? state.entry : null;
  }

  step(seconds: number): void {
    let moved = false;
    if (seconds > 0 && !this.isWaiting) for (const track of this.tracks) moved = this.advance(track, seconds) || moved;
    if (moved || this.hasChanged || this.pose?.touched) this.apply();
    if (this.news.length === 0) return;
    this.tell();
    // What the listeners started shows in this very frame.
    if (this.hasChanged) this.apply();
  }

  private track(index: number): Track {
    while (this.tracks.length <= index) this.tracks.push({ entry: null, queue: [], fade: 0, fadeLeft: 0 });
    return this.tracks[index];
  }

  private replace(track: Track, entry: TrackEntry | null): void {
    this.drop(track);
    track.entry = entry;
    track.fade = 0;
    this.hasChanged = true;
  }

  private drop(track: Track): void {
    if (track.entry) track.entry.isDropped = true;
    track.queue = [];
  }

  /** Gives an entry its animation of the present skeleton. */
  private cast(entry: TrackEntry): void {
    const { data } = this;
    entry.animation = data?.animationOrNothing(entry.animationName) ?? NOTHING;
    if (data && entry.isEarly) entry.begin();
    entry.isEarly = !data;
  }

  /** Returns whether the track looks different now. */
  private advance(track: Track, seconds: number): boolean {
    if (track.fade > 0) {
      track.fadeLeft -= seconds;
      if (track.fadeLeft <= HAIR) this.replace(track, null);
    }
    let { entry } = track;
    if (!entry || entry.isDone) return track.fade > 0;
    entry.trackTime += seconds;
    entry.time += seconds;
    for (;;) {
      const { duration } = entry.animation;
      const over = entry.time - duration;
      this.passEvents(entry);
      if (over < -HAIR) return true;
      // A one-shot that came too early has completed already when the late skeleton plays it.
      if (entry.loop || !entry.hasCompleted) this.news.push({ entry, event: null });
      entry.hasCompleted = true;
      const rest = Math.max(over, 0);
      const next = track.queue.shift();
      if (next) {
        next.time = next.trackTime = rest;
        track.entry = entry = next;
        this.hasChanged = true;
      } else if (entry.loop && duration > HAIR) {
        entry.time = rest;
        entry.nextEvent = 0;
      } else {
        entry.time = duration;
        entry.trackTime -= over;
        entry.isDone = true;
        return true;
      }
    }
  }

  private passEvents(entry: TrackEntry): void {
    const { events } = entry.animation;
    while (entry.nextEvent < events.length && events[entry.nextEvent].time <= entry.time + HAIR) {
      this.news.push({ entry, event: events[entry.nextEvent++] });
    }
  }

  private apply(): void {
    const { pose } = this;
    if (!pose) return;
    // Only what animations moved goes back to rest: what code wrote to other bones and slots stays.
    if (this.hasChanged || this.tracks.some((track) => track.fade > 0)) {
      for (const timeline of this.applied) timeline.reset(pose);
      this.applied = this.tracks.flatMap((track) => track.entry?.animation.timelines ?? []);
      this.hasChanged = false;
    }
    for (const { entry, fade, fadeLeft } of this.tracks) {
      if (!entry) continue;
      const weight = fade > 0 ? fadeLeft / fade : 1;
      for (const timeline of entry.animation.timelines) timeline.apply(pose, entry.time, weight);
    }
    pose.touched = false;
  }

  private tell(): void {
    for (let item = this.news.shift(); item; item = this.news.shift()) {
      const { entry, event } = item;
      if (entry.isDropped) continue;
      try {
        if (event) {
          entry.onEvent?.(entry, event);
          this.onEvent?.(entry, event);
        } else {
          entry.onComplete?.(entry);
          this.onComplete?.(entry);
        }
      } catch (error) {
        fault(`a listener of animation "${entry.animationName}"`, error);
      }
    }
  }
}
