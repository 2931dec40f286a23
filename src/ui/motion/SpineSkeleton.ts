import { logger } from '@/core/Logger';
import { assets, component, Skeleton, SkeletonData, type SkeletonEvent, type TrackEntry, timers } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $SpineSkeleton: SpineSkeleton;
  }
}

declare module '@/engine/skeleton/skeleton-data' {
  interface SkeletonData {
    /** How many still want it kept in the cache. */
    mRetainCount?: number;
  }
}

type Loaded = (data?: SkeletonData | null, error?: unknown) => void;

/** The playing speed by frame rate. */
const SPEEDS: Record<number, number> = { 30: 1, 60: 2 };
const CLEAR_DELAY = 0.1;
const FREE_DELAY = 1;

/**
 * A skeleton that loads its data by path and keeps them for the next one.
 *
 *     const unit = node.addComponent(SpineSkeleton).init(path, () => unit.animate('idle', true));
 */
@component('SpineSkeleton')
export class SpineSkeleton extends Skeleton {
  static frameRate = 30;
  static readonly mSpineDataCaches = new Map<string, SkeletonData>();

  /** Forgets, a moment later, all data that nobody retains. */
  static clearUnUseSpineCache(): void {
    timers.schedule(null, forgetUnused, CLEAR_DELAY, 1);
  }

  /** `onDone` is called once, whether there are data or not. */
  init(path: string, onDone: () => void): this {
    this.premultipliedAlpha = false;
    this.timeScale = SPEEDS[SpineSkeleton.frameRate] ?? 0;
    this.preloadSpine(path, () => onDone());
    return this;
  }

  /** Without a callback it only fills the cache. */
  preloadSpine(path: string, onDone?: Loaded): void {
    const known = SpineSkeleton.mSpineDataCaches.get(path);
    if (known) {
      if (!onDone) return;
      logger.log(this, `resname = ${path}`);
      this.retainObj(known);
      this.skeletonData = known;
      // Not yet: the caller may still be waiting for what `init` returns.
      queueMicrotask(onDone);
      return;
    }
    if (onDone) this.isLoading = true;
    assets.load(SkeletonData, path).then(
      (data) => {
        if (!SpineSkeleton.mSpineDataCaches.has(path)) SpineSkeleton.mSpineDataCaches.set(path, data.retain());
        this.retainObj(data);
        if (!onDone) return;
        logger.log(this, `load resname = ${path}`);
        this.skeletonData = data;
        onDone(data);
      },
      (error) => {
        logger.error(this, 'load error , ', error);
        if (onDone) this.isLoading = false;
        onDone?.(null, error);
      },
    );
  }

  retainObj(data: SkeletonData, count = 1): void {
    data.mRetainCount = (data.mRetainCount ?? 0) + count;
  }

  releaseObj(data: SkeletonData, count = 1): void {
    this.retainObj(data, -count);
  }

  setComplete(listener: (entry: TrackEntry) => void): void {
    this.onComplete = listener;
  }

  setFrameEvent(listener: (entry: TrackEntry, event: SkeletonEvent) => void): void {
    this.onEvent = listener;
  }

  animate(name: string, loop: boolean): void {
    this.setAnimation(0, name, loop);
  }

  /** Unit views tell every kind of figure their settings; a skeleton needs none. */
  config(_settings?: unknown): void {}
}

function forgetUnused(): void {
  for (const [path, data] of SpineSkeleton.mSpineDataCaches) {
    if (data.mRetainCount) continue;
    SpineSkeleton.mSpineDataCaches.delete(path);
    data.release();
  }
  timers.schedule(null, freeUnused, FREE_DELAY, 1);
}

const freeUnused = (): void => assets.releaseUnused();
