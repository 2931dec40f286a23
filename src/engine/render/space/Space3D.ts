import { type Container, type WebGLRenderer as FlatRenderer, RenderContainer } from 'pixi.js';
import type { Camera, Scene, WebGLRenderer } from 'three';
import { Change } from '../../core/changes';
import type { Node } from '../../core/node';
import { SEEN } from '../NodeView';
import type { SpaceNodes } from '../NodeViews';
import { ABOVE_LAYOUT, BELOW_LAYOUT } from './layers';
import { Place } from './Place';
import { WorldScene } from './WorldScene';

/** Draws a 3D world at the place of its node among the views of the 2D layout. */
class WorldSlot extends RenderContainer {
  constructor(
    readonly world: WorldScene,
    space: Space3D,
  ) {
    super(() => world.draw(BELOW_LAYOUT, space.moves, space.isEmpty && this.isFirst));
  }

  /** Nothing of the layout is drawn before it, as in a battle; only the scene's own world has its turn. */
  private get isFirst(): boolean {
    const { renderGroupParent, instructionSet } = this.parentRenderGroup;
    return !renderGroupParent && instructionSet.instructions[1] === this;
  }
}

/** Draws the 3D worlds of the running scene: the one that stands in the scene itself, and those within the 2D layout. */
export class Space3D implements SpaceNodes {
  readonly below = new RenderContainer(() => {
    this.isDepthClear = true;
    this.main?.draw(BELOW_LAYOUT, this.moves, true);
  });
  readonly above = new RenderContainer(() => this.drawAbove());
  moves = 0;
  private main: WorldScene | null = null;
  private readonly slots = new Map<Node, WorldSlot>();
  /** No models were drawn into the present picture yet. */
  private isDepthClear = true;

  constructor(
    private readonly space: WebGLRenderer,
    private readonly flat: FlatRenderer,
  ) {
    space.shadowMap.enabled = true;
  }

  sceneChanged(scene: Node): void {
    if (this.main?.root.node === scene) {
      this.main.root.update(Change.Children);
      return;
    }
    this.main?.close();
    this.main = this.newWorld(scene);
  }

  nodeChanged(node: Node, changes: number): void {
    const place = node.view instanceof Place ? node.view : this.slots.get(node)?.world.root;
    place?.update(changes);
  }

  slotOf(node: Node): Container {
    let slot = this.slots.get(node);
    if (!slot) {
      slot = new WorldSlot(this.newWorld(node), this);
      this.slots.set(node, slot);
    }
    return slot;
  }

  closeSlot(node: Node): void {
    const slot = this.slots.get(node);
    this.slots.delete(node);
    slot?.world.close();
    slot?.destroy();
  }

  /** Nobody looks at the scene's own world. */
  get isEmpty(): boolean {
    return !this.main?.isWatched;
  }

  /** Whether anything looks different that no node tells of. */
  get isStale(): boolean {
    if (this.main?.isStale) return true;
    for (const slot of this.slots.values()) if (slot.world.isStale && slot.globalDisplayStatus === SEEN) return true;
    return false;
  }

  /** Paints everything again: textures were lost. */
  repaint(): void {
    for (const world of this.worlds) {
      world.isStale = true;
      world.root.repaint();
    }
  }

  /** Has all draw calls put together anew. */
  restructure(): void {
    for (const world of this.worlds) world.isReordered = true;
  }

  private get worlds(): WorldScene[] {
    const worlds = [...this.slots.values()].map(({ world }) => world);
    return this.main ? [this.main, ...worlds] : worlds;
  }

  private newWorld(node: Node): WorldScene {
    return new WorldScene(node, this.flat, this.drawModels);
  }

  private drawAbove(): void {
    this.main?.draw(ABOVE_LAYOUT, this.moves);
    for (const [node, { world }] of this.slots) if (node.activeInHierarchy) world.draw(ABOVE_LAYOUT, this.moves);
  }

  /**
   * Lets the 3D library draw in the middle of the layout's picture and leaves all as it was, the masks that apply
   * included. Each library believes to know the state of the graphics context, and has to look again after the other.
   */
  private readonly drawModels = (scene: Scene, camera: Camera): void => {
    const { space, flat } = this;
    const { gl, renderTarget, stencil } = flat;
    const { stencil: masks } = space.state.buffers;
    const { stencilMode, stencilReference } = renderTarget.getGpuRenderTarget(renderTarget.renderTarget);
    const isMasked = gl.isEnabled(gl.STENCIL_TEST);
    space.resetState();
    if (isMasked) {
      gl.enable(gl.STENCIL_TEST);
      gl.stencilFunc(gl.EQUAL, stencilReference, 255);
      masks.setLocked(true);
    }
    if (!this.isDepthClear) space.clearDepth();
    this.isDepthClear = false;
    space.render(scene, camera);
    masks.setLocked(false);
    flat.resetState();
    stencil.setStencilMode(stencilMode, stencilReference);
  };
}
