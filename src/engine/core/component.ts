import type { Mortal } from './emitter';
import type { Node } from './node';
import { componentName } from './registry';
import { type TimerCallback, type TimerOwner, Timers } from './timers';
import type { Vec2 } from './values';

/** What a component has been through; the node drives it. */
export const Stage = { New: 0, Preloaded: 1, Loaded: 2 } as const;

/** Timers of components and of the game, in the engine's time. */
export const timers = new Timers();

/**
 * A behaviour or a look on a node.
 *
 *     @component('bagPrefab')
 *     class bagPrefab extends Component {
 *       start() { this.schedule(() => this.tick(), 1); }
 *     }
 *
 * Hooks run in the order below; all but `update` and `lateUpdate` once the node is active for the first time.
 */
export abstract class Component implements Mortal, TimerOwner {
  /** Properties that a copy of the node takes over, besides those that its prefab sets. */
  static readonly settings: readonly string[] = [];

  declare readonly node: Node;
  /** The keys that the prefab set on this component. */
  declare prefabKeys?: readonly string[];

  private alive = true;
  private switchedOn = true;
  stage: number = Stage.New;
  /** Enabled on a live node: `onEnable` has run, `onDisable` has not. */
  isRunning = false;
  isStarted = false;

  __preload?(): void;
  onLoad?(): void;
  onEnable?(): void;
  /** Before the first `update`, after the code that opened the screen has had its turn. */
  start?(): void;
  update?(seconds: number): void;
  lateUpdate?(seconds: number): void;
  onDisable?(): void;
  onDestroy?(): void;
  /** For components that the engine layer draws or measures: runs as soon as it is on its node, active or not. */
  attached?(): void;
  /** False keeps a touch at that place from the node and all below it; for masks. */
  letsTouch?(worldPoint: Vec2): boolean;

  get isValid(): boolean {
    return this.alive;
  }

  get name(): string {
    return componentName(this.constructor);
  }

  get enabled(): boolean {
    return this.switchedOn;
  }

  set enabled(on: boolean) {
    if (this.switchedOn === on) return;
    this.switchedOn = on;
    if (this.alive) this.node.componentSwitched(this);
  }

  /**
   * Calls back every `interval` seconds (0: every frame) while the node is active; scheduling again replaces. A method
   * may be given as it is: `this.schedule(this.tick, 1)`.
   */
  schedule(callback: TimerCallback, interval = 0, calls?: number, delay?: number): void {
    if (this.alive) timers.schedule(this, callback, interval, calls, delay);
  }

  scheduleOnce(callback: TimerCallback, delay = 0): void {
    if (this.alive) timers.schedule(this, callback, delay, 1);
  }

  unschedule(callback: TimerCallback): void {
    timers.cancel(this, callback);
  }

  unscheduleAll(): void {
    timers.cancel(this);
  }

  destroy(): void {
    if (this.alive) this.node.removeComponent(this);
  }

  /** Only the node calls this: from here on the component is invalid. */
  die(): void {
    this.alive = false;
  }
}
