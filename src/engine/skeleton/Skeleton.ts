import { askAgain } from '../assets/askAgain';
import { assets } from '../assets/assets';
import { Change } from '../core/changes';
import { Stage } from '../core/component';
import { engine } from '../core/engine';
import { fault } from '../core/fault';
import { component } from '../core/registry';
import { UIRenderable } from '../ui/UIRenderable';
import { type Bone, Pose, type Slot } from './pose';
import { type Animation, SkeletonData } from './skeleton-data';
import { type CompleteListener, type EventListener, type TrackEntry, Tracks } from './tracks';

declare module '../core/node' {
  interface Node {
    readonly $Skeleton: Skeleton;
  }
}

const running = new Set<Skeleton>();

/**
 * A figure of bones and pictures that plays animations.
 *
 *     const skeleton = node.$Skeleton;
 *     skeleton.setAnimation(0, 'start', false)!.onComplete = () => skeleton.setAnimation(0, 'stand', true);
 *
 * Everything may be called before there is data and takes effect when that comes. Each frame poses the bones after
 * `update`; what `lateUpdate` writes to them is drawn, and holds until an animation that moves the same bone runs on.
 */
@component('Skeleton')
export class Skeleton extends UIRenderable {
  static readonly settings = [
    ...UIRenderable.settings,
    'path',
    'skeletonData',
    'loop',
    'animation',
    'paused',
    'timeScale',
    'grayscale',
    'premultipliedAlpha',
  ];

  paused = false;
  timeScale = 1;
  /** Whether what `animation` names repeats. */
  loop = false;

  private readonly tracks = new Tracks();
  private data: SkeletonData | null = null;
  private shape: Pose | null = null;
  private drawn = 0;
  private source = '';
  private first = '';
  private isGray = false;
  private isPremultiplied = false;

  /** Loads the data itself: for prefabs. */
  get path(): string {
    return this.source;
  }
  set path(path: string) {
    if (path === this.source) return;
    this.source = path;
    const ready = path ? assets.peek(SkeletonData, path) : null;
    if (ready || !path) this.show(ready);
    else this.load(path);
  }

  /** What bones, pictures and animations there are. On new data the same animations go on. */
  get skeletonData(): SkeletonData | null {
    return this.data;
  }
  set skeletonData(data: SkeletonData | null) {
    this.source = '';
    this.show(data);
  }

  /** Whoever loads data says so: animations then wait for it. Without this they complete at once. */
  get isLoading(): boolean {
    return this.tracks.isWaiting;
  }
  set isLoading(loading: boolean) {
    this.tracks.isWaiting = loading && !this.data;
  }

  // ---- Playing

  /** Called at the end of every animation, and of every round of one that repeats. */
  get onComplete(): CompleteListener | null {
    return this.tracks.onComplete;
  }
  set onComplete(listener: CompleteListener | null) {
    this.tracks.onComplete = listener;
  }

  get onEvent(): EventListener | null {
    return this.tracks.onEvent;
  }
  set onEvent(listener: EventListener | null) {
    this.tracks.onEvent = listener;
  }

  /** What plays on track 0, or will from the start. */
  get animation(): string {
    return this.tracks.current(0)?.animationName ?? this.first;
  }
  set animation(name: string) {
    if (this.stage !== Stage.Loaded) this.first = name;
    else if (name) this.setAnimation(0, name, this.loop);
    else this.setEmptyAnimation(0);
  }

  /** Plays at once in place of what the track plays. Null once the component is destroyed. */
  setAnimation(track: number, name: string, loop = false): TrackEntry | null {
    if (!this.isValid) return null;
    if (track === 0) this.loop = loop;
    return this.tracks.set(track, name, loop);
  }

  /** Plays after what the track plays; a loop finishes its round first. */
  addAnimation(track: number, name: string, loop = false): TrackEntry | null {
    return this.isValid ? this.tracks.add(track, name, loop) : null;
  }

  /** Ends what the track plays; its pose fades within `mix` seconds. */
  setEmptyAnimation(track: number, mix = 0): void {
    this.tracks.empty(track, mix);
  }

  clearTracks(): void {
    this.tracks.clear();
  }

  /** What the track plays or stands at the end of. */
  getCurrent(track: number): TrackEntry | null {
    return this.tracks.current(track);
  }

  // ---- Parts

  get animationNames(): string[] {
    return this.data?.animationNames ?? [];
  }

  findAnimation(name: string): Animation | null {
    return this.data?.findAnimation(name) ?? null;
  }

  findBone(name: string): Bone | null {
    return this.shape?.bones.find((bone) => bone.name === name) ?? null;
  }

  findSlot(name: string): Slot | null {
    return this.shape?.slots.find((slot) => slot.name === name) ?? null;
  }

  // ---- Look

  get grayscale(): boolean {
    return this.isGray;
  }
  set grayscale(on: boolean) {
    if (on === this.isGray) return;
    this.isGray = on;
    this.changed();
  }

  /** The picture's colours are stored multiplied by their alpha. */
  get premultipliedAlpha(): boolean {
    return this.isPremultiplied;
  }
  set premultipliedAlpha(on: boolean) {
    if (on === this.isPremultiplied) return;
    this.isPremultiplied = on;
    this.changed();
  }

  /** For renderers: the slots in drawing order. They are refilled in place; `refresh` tells whether they changed. */
  get pose(): Pose | null {
    return this.shape;
  }

  // ---- Life

  onLoad(): void {
    const { first } = this;
    this.first = '';
    if (first && !this.tracks.current(0)) this.setAnimation(0, first, this.loop);
  }

  onEnable(): void {
    running.add(this);
  }

  onDisable(): void {
    running.delete(this);
  }

  die(): void {
    if (this.isValid) {
      this.data?.release();
      this.onComplete = this.onEvent = null;
      this.clearTracks();
    }
    super.die();
  }

  advance(seconds: number): void {
    this.tracks.step(this.paused ? 0 : seconds * this.timeScale);
  }

  /** Has the renderer look again if the bones or slots have moved. */
  settle(): void {
    const now = this.shape?.refresh() ?? 0;
    if (now === this.drawn) return;
    this.drawn = now;
    this.node.mark(Change.Pose);
  }

  private show(data: SkeletonData | null): void {
    if (!this.isValid) return;
    this.tracks.isWaiting = false;
    if (data === this.data) return;
    data?.retain();
    this.data?.release();
    this.data = data;
    this.shape = data && new Pose(data);
    this.drawn = 0;
    this.tracks.show(data, this.shape);
    this.changed();
  }

  private load(path: string): void {
    this.show(null);
    this.isLoading = true;
    const isWanted = () => this.isValid && this.source === path;
    assets.load(SkeletonData, path).then(
      (data) => {
        if (isWanted()) this.show(data);
      },
      (error) => {
        fault(`loading skeleton "${path}"`, error);
        if (isWanted()) this.isLoading = false;
        askAgain(this, error, () => isWanted() && this.load(path));
      },
    );
  }
}

engine.at('skeletons', (seconds) => {
  for (const skeleton of running) skeleton.advance(seconds);
});
engine.at('bones', () => {
  for (const skeleton of running) skeleton.settle();
});
