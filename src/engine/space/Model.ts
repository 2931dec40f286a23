import { askAgain } from '../assets/askAgain';
import { hold } from '../assets/asset';
import { assets } from '../assets/assets';
import { Component } from '../core/component';
import { engine } from '../core/engine';
import { fault } from '../core/fault';
import { Node } from '../core/node';
import { component } from '../core/registry';
import type { Clip } from './clip';
import { ModelData } from './ModelData';
import { ModelPart } from './ModelPart';

declare module '../core/node' {
  interface Node {
    readonly $Model: Model;
  }
}

export interface PlayOptions {
  loop?: boolean;
  speed?: number;
  /**
   * Called once, in a later frame: when the clip or its first round is over, soon if there is no such clip or model.
   * Not called if another clip takes its place.
   */
  onEnd?: () => void;
}

const running = new Set<Model>();
/** A hair of tolerance: ten steps of 0.1 make one second. */
const HAIR = 1e-9;

/**
 * A 3D model from a glTF file that plays the file's clips. The file's parts become nodes below this one, under their
 * own names.
 *
 *     model.path = '$bundleHero3d/prefabsHero3d/23401';
 *     model.play('attack', { onEnd: () => model.play('idle', { loop: true }) });
 *
 * Everything may be called before the file is there and takes effect when it comes. In a prefab it is there from the
 * start, parts included.
 */
@component('Model')
export class Model extends Component {
  static readonly once = true;
  static readonly pathKind = ModelData;
  static readonly settings = ['copied', 'path', 'modelData', 'loop', 'animation', 'speed'];

  /** How fast clips run; may change while one does. */
  speed = 1;
  /** Whether what `animation` names repeats. */
  loop = false;

  private data: ModelData | null = null;
  private source = '';
  private parts: Node[] = [];
  private clipName = '';
  private clip: Clip | null = null;
  private time = 0;
  private onEnd: (() => void) | null = null;
  private isWaiting = false;
  private isOver = true;

  /** Loads the file itself: for prefabs. */
  get path(): string {
    return this.source;
  }
  set path(path: string) {
    if (path === this.source) return;
    this.source = path;
    const ready = path ? assets.peek(ModelData, path) : null;
    if (ready || !path) this.show(ready);
    else this.load(path);
  }

  get modelData(): ModelData | null {
    return this.data;
  }
  set modelData(data: ModelData | null) {
    if (data === this.data) return;
    this.source = '';
    this.show(data);
  }

  /** For copies of a node: the parts were copied with it and need not be made. */
  get copied(): ModelData | null {
    return this.data;
  }
  set copied(data: ModelData | null) {
    hold(this, data);
    this.data = data;
  }

  // ---- Playing

  get clipNames(): string[] {
    return this.data?.clipNames ?? [];
  }

  /** Seconds at speed 1; 0 for a clip that does not exist. */
  durationOf(clip: string): number {
    return this.data?.findClip(clip)?.duration ?? 0;
  }

  /** What plays, or will from the start. */
  get animation(): string {
    return this.clipName;
  }
  set animation(name: string) {
    if (name) this.play(name, { loop: this.loop, speed: this.speed });
    else this.stop();
  }

  /** Plays a clip in place of what plays now. */
  play(name: string, { loop = false, speed = 1, onEnd }: PlayOptions = {}): void {
    if (!this.isValid) return;
    this.loop = loop;
    this.speed = speed;
    this.clipName = name;
    this.time = 0;
    this.onEnd = onEnd ?? null;
    this.isOver = false;
    if (!this.isWaiting) this.begin();
  }

  /** The model stays as it stands; what plays is not completed. */
  stop(): void {
    this.clipName = '';
    this.clip = null;
    this.onEnd = null;
    this.isOver = true;
  }

  // ---- Life

  attached(): void {
    this.node.begins3D();
  }

  onEnable(): void {
    running.add(this);
  }

  onDisable(): void {
    running.delete(this);
  }

  die(): void {
    if (this.isValid) this.stop();
    super.die();
  }

  animate(seconds: number): void {
    if (this.isOver || this.isWaiting) return;
    this.time += seconds * this.speed;
    const length = this.clip?.duration ?? 0;
    const isRoundOver = this.time >= length - HAIR;
    if (this.clip) {
      const time = this.loop && length > 0 ? this.time % length : Math.min(this.time, length);
      this.clip.pose(this.partNodes, time);
    }
    if (!isRoundOver) return;
    this.isOver = !this.loop || length === 0;
    const { onEnd } = this;
    this.onEnd = null;
    try {
      onEnd?.();
    } catch (error) {
      fault(`the end of "${this.clipName}" on "${this.node.name}"`, error);
    }
  }

  private begin(): void {
    const before = this.clip;
    this.clip = this.data?.findClip(this.clipName) ?? null;
    if (!this.data) return;
    if (!this.clip) console.warn(`The model "${this.node.name}" has no clip "${this.clipName}".`);
    if (before && before !== this.clip) this.rest(before);
    this.clip?.pose(this.partNodes, 0);
  }

  /** What the last clip has moved returns to its place, lest the next one leave it there. */
  private rest(clip: Clip): void {
    for (const index of clip.parts) {
      const node = this.partNodes[index];
      if (node) place(node, this.data!, index);
    }
  }

  private show(data: ModelData | null): void {
    if (!this.isValid) return;
    this.isWaiting = false;
    if (data !== this.data) {
      for (const part of this.partNodes) part?.destroy();
      this.parts = [];
      this.clip = null;
      hold(this, data);
      this.data = data;
      if (data) for (const index of data.roots) this.build(data, index, this.node);
    }
    if (!this.isOver) this.begin();
  }

  private build(data: ModelData, index: number, parent: Node): void {
    const { name, children } = data.parts[index];
    const node = new Node(name);
    node.layer = this.node.layer;
    place(node, data, index);
    const part = node.attach(ModelPart) as ModelPart;
    part.modelData = data;
    part.index = index;
    this.parts[index] = node;
    for (const child of children) this.build(data, child, node);
    parent.addChild(node);
  }

  /** The nodes of the file's parts, by their place in the file. */
  get partNodes(): readonly (Node | undefined)[] {
    const look = (parent: Node): void => {
      for (const node of parent.children) {
        const part = node.getComponent(ModelPart);
        if (!part || part.modelData !== this.data || node.getComponent(Model)) continue;
        this.parts[part.index] = node;
        look(node);
      }
    };
    // A copy looks them up when it first needs them: they are copied after it.
    if (this.parts.length === 0 && this.data) look(this.node);
    return this.parts;
  }

  private load(path: string): void {
    this.show(null);
    this.isWaiting = true;
    const isWanted = () => this.isValid && this.source === path;
    assets.load(ModelData, path).then(
      (data) => {
        if (isWanted()) this.show(data);
      },
      (error) => {
        fault(`loading the model "${path}"`, error);
        if (isWanted()) this.isWaiting = false;
        askAgain(this, error, () => isWanted() && this.load(path));
      },
    );
  }
}

function place(node: Node, data: ModelData, index: number): void {
  const { position, rotation, scale } = data.parts[index];
  node.position = position;
  node.rotation = rotation;
  node.scale = scale;
}

engine.at('skeletons', (seconds) => {
  for (const model of running) model.animate(seconds);
});
