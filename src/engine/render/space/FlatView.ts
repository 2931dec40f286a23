import type { WebGLRenderer as FlatRenderer } from 'pixi.js';
import { BufferAttribute, BufferGeometry, Group, Mesh, Sphere } from 'three';
import type { UIRenderable } from '../../ui/UIRenderable';
import type { Patch } from '../batch';
import { NodeView } from '../NodeView';
import { painterOf } from '../painters';
import { type FlatMaterial, flatMaterial } from './FlatMaterial';
import { type Look, pin } from './Place';
import type { WorldScene } from './WorldScene';

const QUAD = new BufferAttribute(new Uint16Array([0, 1, 2, 0, 2, 3]), 1);

/** Corners have no depth, from which the library could not work out the geometry's extent. */
class FlatGeometry extends BufferGeometry {
  override boundingSphere = new Sphere();
}

function isSame(a: ArrayLike<number>, b: ArrayLike<number>): boolean {
  for (let i = 0; i < a.length; i++) if (a[i] !== b[i]) return false;
  return true;
}

/** One patch of a flat look. */
class PatchMesh extends Mesh<BufferGeometry, FlatMaterial> {
  constructor(
    readonly patch: Patch,
    owner: FlatView,
  ) {
    super(new FlatGeometry());
    pin(this);
    this.frustumCulled = false;
    this.onBeforeRender = () => this.material.use(patch.view.paint, owner.opacity, patch.ink);
  }

  refresh(): void {
    const { patch } = this;
    this.material = flatMaterial(patch.texture.source, patch.blendMode);
    if (patch.packAsQuad) {
      const { left, bottom, right, top, texture } = patch;
      const { x0, y0, x1, y1, x2, y2, x3, y3 } = texture.uvs;
      this.fill(new Float32Array([left, top, right, top, right, bottom, left, bottom]), 'position', 2);
      this.fill(new Float32Array([x0, y0, x1, y1, x2, y2, x3, y3]), 'uv', 2);
      this.geometry.setIndex(QUAD);
      return;
    }
    this.fill(patch.positions, 'position', 2);
    this.fill(patch.uvs, 'uv', 2);
    if (patch.colors) this.fill(patch.colors, 'shade', 4);
    if (this.geometry.index?.array !== patch.indices) this.geometry.setIndex(new BufferAttribute(patch.indices, 1));
  }

  /** Uploads only what differs: painters that animate write the same pictures and colours again. */
  private fill(values: Float32Array, name: string, width: number): void {
    const before = this.geometry.getAttribute(name) as BufferAttribute | undefined;
    if (before?.array.length === values.length) {
      if (isSame(before.array, values)) return;
      before.copyArray(values);
      before.needsUpdate = true;
      return;
    }
    if (before) {
      // Its memory goes with the geometry alone.
      this.geometry.dispose();
      this.geometry = new FlatGeometry();
    }
    this.geometry.setAttribute(name, new BufferAttribute(values.slice(), width));
  }
}

/** A look of the 2D layout (a skeleton, a picture, a text) that stands in a 3D world. */
export class FlatView extends Group implements Look {
  opacity = 1;
  private readonly view = new NodeView();
  private meshes: PatchMesh[] = [];

  constructor(
    private readonly look: UIRenderable,
    private readonly world: WorldScene,
  ) {
    super();
    pin(this);
    this.view.node = look.node;
    world.flats.set(look.node, this);
    world.isReordered = true;
  }

  /** The 2D renderer frees what it believes unused. */
  keep(flat: FlatRenderer): void {
    for (const mesh of this.meshes) mesh.material.keep(flat);
  }

  refresh(): void {
    const { look, view } = this;
    const painter = look.enabled ? painterOf(look) : null;
    if (painter) painter(look, view);
    else view.clear();
    while (this.meshes.length < view.shown) {
      const mesh = new PatchMesh(view.patches[this.meshes.length], this);
      mesh.renderOrder = this.meshes.length;
      mesh.layers.mask = this.layers.mask;
      this.meshes.push(mesh);
      this.add(mesh);
    }
    this.meshes.forEach((mesh, index) => {
      mesh.visible = index < view.shown;
      if (mesh.visible) mesh.refresh();
    });
  }

  setLayer(bits: number): void {
    this.layers.mask = bits;
    for (const mesh of this.meshes) mesh.layers.mask = bits;
  }

  dispose(): void {
    this.world.flats.delete(this.look.node);
    this.view.clear();
    for (const mesh of this.meshes) mesh.geometry.dispose();
    this.removeFromParent();
  }
}
