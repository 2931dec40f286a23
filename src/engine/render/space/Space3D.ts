import { type Container, type WebGLRenderer as FlatRenderer, type GlRenderTarget, RenderContainer } from 'pixi.js';
import type { WebGLRenderer } from 'three';
import type { Node } from '../../core/node';
import { SEEN } from '../NodeView';
import type { SpaceNodes } from '../NodeViews';
import type { Turns } from '../Turns';
import { ABOVE_LAYOUT, BELOW_LAYOUT } from './layers';
import { Place } from './Place';
import { WorldScene } from './WorldScene';

/** Draws a 3D world at the place of its node among the views of the 2D layout. */
class WorldSlot extends RenderContainer {
  readonly world: WorldScene;
  readonly root: Place;

  constructor(node: Node, draw: (world: WorldScene) => void) {
    super({});
    this.world = new WorldScene(node);
    this.root = new Place(node, this.world, true);
    this.world.scene.add(this.root);
    this.render = () => draw(this.world);
  }
}

/** Draws the 3D worlds of the running scene: the one that stands in the scene itself, and those within the 2D layout. */
export class Space3D implements SpaceNodes {
  private readonly main = new WorldScene(null);
  private readonly slots = new Map<Node, WorldSlot>();

  constructor(
    private readonly space: WebGLRenderer,
    private readonly flat: FlatRenderer,
    private readonly turns: Turns,
  ) {
    space.shadowMap.enabled = true;
  }

  /** Something in 3D has to be drawn. */
  get isShown(): boolean {
    return this.slots.size > 0 || this.main.cameras.size > 0;
  }

  sceneChanged(scene: Node): void {
    this.main.show(scene.children.filter((node) => !node.transform));
  }

  nodeChanged(node: Node, changes: number): void {
    const place = node.view instanceof Place ? node.view : this.slots.get(node)?.root;
    place?.update(changes);
  }

  slotOf(node: Node): Container {
    let slot = this.slots.get(node);
    if (!slot) {
      slot = new WorldSlot(node, this.drawWithin);
      this.slots.set(node, slot);
    }
    return slot;
  }

  closeSlot(node: Node): void {
    const slot = this.slots.get(node);
    this.slots.delete(node);
    slot?.root.close();
    slot?.destroy();
  }

  /** Whether anything looks different that no node tells of. */
  refresh(): boolean {
    if (this.main.isStale) return true;
    for (const slot of this.slots.values()) if (slot.world.isStale && slot.globalDisplayStatus === SEEN) return true;
    return false;
  }

  /** Paints every flat thing again: the textures of texts were lost. */
  repaint(): void {
    for (const world of this.worlds()) for (const flat of world.flats.values()) flat.refresh();
  }

  /** Whether the picture is begun: there may be no world below the layout. */
  drawBelow(): boolean {
    for (const world of this.worlds()) world.prepare(this.flat);
    if (this.main.cameras.size === 0) return false;
    this.turns.take(this.space);
    this.space.clear();
    this.main.draw(this.space, BELOW_LAYOUT);
    return true;
  }

  drawAbove(): void {
    this.drawOver(this.main);
    for (const [node, { world }] of this.slots) if (node.activeInHierarchy) this.drawOver(world);
  }

  private drawOver(world: WorldScene): void {
    if (!world.isAbove) return;
    this.turns.take(this.space);
    world.draw(this.space, ABOVE_LAYOUT);
  }

  private *worlds(): Generator<WorldScene> {
    yield this.main;
    for (const slot of this.slots.values()) yield slot.world;
  }

  /** Takes over in the middle of the 2D layout's picture and leaves all as it was, the masks that apply included. */
  private readonly drawWithin = (world: WorldScene): void => {
    const { space, flat, turns } = this;
    const { gl, renderTarget, stencil } = flat;
    const { stencil: masks } = space.state.buffers;
    const { stencilMode, stencilReference } = renderTarget.getGpuRenderTarget(
      renderTarget.renderTarget,
    ) as GlRenderTarget;
    const isMasked = gl.isEnabled(gl.STENCIL_TEST);
    turns.take(space);
    if (isMasked) {
      gl.enable(gl.STENCIL_TEST);
      gl.stencilFunc(gl.EQUAL, stencilReference, 255);
      masks.setLocked(true);
    }
    world.draw(space, BELOW_LAYOUT);
    masks.setLocked(false);
    turns.take(flat);
    stencil.setStencilMode(stencilMode, stencilReference);
  };
}
