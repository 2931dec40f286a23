import { settleAll } from './arranging';
import { timers } from './component';
import { Emitter } from './emitter';
import { fault } from './fault';
import { lifecycle } from './lifecycle';
import { Node } from './node';

/** The phases of a frame, in their order. */
const PHASES = ['timers', 'tweens', 'update', 'skeletons', 'lateUpdate', 'bones', 'layout', 'draw'] as const;
export type Phase = (typeof PHASES)[number];
type Step = (seconds: number) => void;

/** The one clock and the one running scene. The page calls `step` every animation frame, a test when it likes. */
class Engine {
  readonly events = new Emitter();
  private readonly steps: Record<Phase, Step[]> = {
    timers: [(seconds) => timers.step(seconds)],
    tweens: [],
    update: [
      (seconds) => {
        lifecycle.start();
        lifecycle.update(seconds);
      },
    ],
    skeletons: [],
    lateUpdate: [
      (seconds) => {
        // What the updates have made is filled before it is drawn.
        lifecycle.start();
        lifecycle.lateUpdate(seconds);
      },
    ],
    bones: [],
    layout: [settleAll],
    draw: [],
  };
  private soon: (() => void)[] = [];
  private root = this.newRoot('');

  /** Seconds since the start, in the engine's time. */
  time = 0;
  frame = 0;

  /** The running scene; its children are the canvas and the roots of 3D worlds. */
  get scene(): Node {
    return this.root;
  }

  /** Replaces the running scene; its persistent children move on to the next one. */
  runScene(scene: Node): void {
    const before = this.root;
    const next = this.newRoot(scene.name);
    this.root = next;
    for (const child of [...before.children]) if (child.persistent) child.setParent(next);
    before.destroy();
    for (const child of [...scene.children]) child.setParent(next);
    this.events.emit('scene', next);
  }

  /** Adds work to a phase of every frame. */
  at(phase: Phase, step: Step): void {
    this.steps[phase].push(step);
  }

  nextFrame(callback: () => void): void {
    this.soon.push(callback);
  }

  step(seconds: number): void {
    this.time += seconds;
    this.frame++;
    this.runSoon();
    for (const phase of PHASES) for (const step of this.steps[phase]) step(seconds);
  }

  private runSoon(): void {
    if (this.soon.length === 0) return;
    const callbacks = this.soon;
    this.soon = [];
    for (const callback of callbacks) {
      try {
        callback();
      } catch (error) {
        fault('a next-frame call', error);
      }
    }
  }

  private newRoot(name: string): Node {
    const root = new Node(name);
    root.setLive(true);
    return root;
  }
}

export const engine = new Engine();
