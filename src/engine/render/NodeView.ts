import {
  type BatchableElement,
  type Container,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  type RenderPipe,
  ViewContainer,
} from 'pixi.js';
import type { Node } from '../core/node';
import type { Color } from '../core/values';
import { Patch, type PatchBatcher } from './batch';

/** What the library calls a view that can be seen, as can all its ancestors. */
export const SEEN = 7;

/** What the graphics library knows of a node: its place, its own look and the views of its children. */
export class NodeView extends ViewContainer {
  /** Empty while the node itself shows nothing. */
  override renderPipeId = '';
  batched = true;
  node: Node = null!;
  /** The place was read from the node. */
  isPlaced = false;
  patches: Patch[] = [];
  /** How many of the patches are shown. */
  shown = 0;
  /** What patches can't show: an object of the library's own, beneath the children. */
  inner: Container | null = null;
  /** What the node's mask leaves visible. */
  shape: Container | null = null;
  /** Gives back what the painter has borrowed. */
  release: (() => void) | null = null;
  private bgr = 0xffffff;
  private strength = 1;

  constructor() {
    super({});
    this.allowChildren = true;
  }

  /** The look's own colour with the opacity of the node and its ancestors; the children don't take the colour. */
  get paint(): number {
    return this.bgr | ((this.groupAlpha * this.strength * 255) << 24);
  }

  tintWith({ r, g, b, a }: Color): void {
    this.bgr = (r & 255) | ((g & 255) << 8) | ((b & 255) << 16);
    this.strength = a / 255;
  }

  /** Shows that many patches, which the caller fills. */
  take(count: number): Patch[] {
    if (count !== this.shown) this.restructure();
    while (this.patches.length < count) this.patches.push(new Patch(this));
    this.shown = count;
    if (count > 0) this.renderPipeId = 'nodes';
    return this.patches;
  }

  /** Shows nothing of its own. */
  clear(): void {
    if (this.shown > 0) this.take(0);
    if (this.inner) this.setInner(null);
    this.release?.();
    this.release = null;
  }

  setInner(inner: Container | null): void {
    if (inner === this.inner) return;
    this.inner?.destroy();
    this.inner = inner;
    if (inner) this.addChildAt(inner, this.shape ? 1 : 0);
  }

  setShape(shape: Container | null): void {
    if (shape === this.shape) return;
    this.mask = null;
    this.shape?.destroy();
    this.shape = shape;
    if (!shape) return;
    this.addChildAt(shape, 0);
    this.mask = shape;
  }

  /** Puts the views of the node's children into this order, above what the node itself shows. */
  setChildren(views: readonly Container[]): void {
    const first = (this.shape ? 1 : 0) + (this.inner ? 1 : 0);
    const { children } = this;
    for (let i = 0; i < views.length; i++) {
      if (children[first + i] === views[i]) continue;
      if (first + i === children.length) this.addChild(views[i]);
      else this.addChildAt(views[i], first + i);
    }
  }

  /** Makes the view as good as new, for another node. Its parent has let go of it already. */
  reset(): void {
    this.clear();
    for (const patch of this.patches) patch.forget();
    this.setShape(null);
    this.children.length = 0;
    this.parent = null!;
    this.isPlaced = false;
    this.renderPipeId = '';
    this.node = null!;
  }

  /** Whether it shows a picture that its draw call doesn't know yet. */
  lacksTexture(): boolean {
    for (let i = 0; i < this.shown; i++) {
      const patch = this.patches[i] as unknown as BatchableElement;
      if (!patch._batch?.textures || !patch._batcher.checkAndUpdateTexture(patch, patch.texture)) return true;
    }
    return false;
  }

  /** Has the draw calls put together anew. */
  restructure(): void {
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
  }

  override updateLocalTransform(): void {
    if (this.isPlaced) return;
    this.isPlaced = true;
    this.node.placeInPlane(this.localTransform);
  }

  moved(): void {
    this.isPlaced = false;
    if (!this.moveAtOnce()) this._onUpdate();
  }

  /**
   * The short way for what moves most: a single picture without children. Should its parent have moved as well, the
   * library comes by later and places both.
   */
  private moveAtOnce(): boolean {
    const { parent, parentRenderGroup: group, shown } = this;
    if (shown !== 1 || this.children.length > 0 || this.didChange || this.didViewUpdate) return false;
    if (!parent || parent.renderGroup || !group || group.structureDidChange || this.globalDisplayStatus < SEEN)
      return false;
    const patch = this.patches[0];
    if (!patch.packAsQuad) return false;
    this._didContainerChangeTick++;
    this.updateLocalTransform();
    this.relativeGroupTransform.appendFrom(this.localTransform, parent.relativeGroupTransform);
    (patch._batcher as PatchBatcher).moveQuad(patch);
    return true;
  }

  /** The patches or their colour have changed. */
  painted(): void {
    if (this.renderPipeId) this.onViewUpdate();
  }

  protected updateBounds(): void {
    this._bounds.clear();
    const { width, height, anchorX, anchorY } = this.node;
    this._bounds.addFrame(-anchorX * width, -anchorY * height, (1 - anchorX) * width, (1 - anchorY) * height);
  }
}

/** Hands the patches of changed views to the batcher. */
class NodePipe implements RenderPipe<NodeView> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'nodes' } as const;

  constructor(private readonly renderer: Renderer) {}

  addRenderable(view: NodeView, instructions: InstructionSet): void {
    const { batch } = this.renderer.renderPipes;
    for (let i = 0; i < view.shown; i++) {
      batch.addToBatch(view.patches[i] as unknown as BatchableElement, instructions);
    }
  }

  updateRenderable(view: NodeView): void {
    for (let i = 0; i < view.shown; i++) {
      const patch = view.patches[i] as unknown as BatchableElement;
      patch._batcher.updateElement(patch);
    }
  }

  /** Whether the batches must be built anew because one of them lacks a texture. */
  validateRenderable(view: NodeView): boolean {
    return view.globalDisplayStatus >= SEEN && view.lacksTexture();
  }
}

extensions.add(NodePipe);
