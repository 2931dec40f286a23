import { Group, type Object3D } from 'three';
import { Change } from '../../core/changes';
import { compose, identity } from '../../core/matrix';
import type { Node } from '../../core/node';
import { Camera } from '../../space/Camera';
import { Light } from '../../space/Light';
import { ModelPart } from '../../space/ModelPart';
import { CameraView } from './CameraView';
import { FlatView } from './FlatView';
import { LightView } from './LightView';
import { layerBit } from './layers';
import { PartView } from './PartView';
import type { WorldScene } from './WorldScene';

const EVERYTHING = 0xffff;
const scratch = identity();

/** What a component of a node looks like in 3D. */
export interface Look extends Object3D {
  /** Reads the component again. */
  refresh(): void;
  setLayer(bits: number): void;
  dispose(): void;
}

/** For objects that stay where their node is: the library need not work out their place, except once. */
export function pin<T extends Object3D>(object: T): T {
  object.matrixAutoUpdate = false;
  object.matrixWorldNeedsUpdate = true;
  return object;
}

/** A node in 3D: its place, what it shows and the places of its children. */
export class Place extends Group {
  /** By the component that they show. */
  private readonly looks = new Map<object, Look>();

  /** The root of a world in the 2D layout has its view and its place there. */
  constructor(
    readonly node: Node,
    readonly world: WorldScene,
    private readonly isRoot = false,
  ) {
    super();
    this.matrixAutoUpdate = false;
    if (!isRoot) {
      node.view = this;
      node.changes = 0;
    }
    this.update(EVERYTHING);
  }

  update(changes: number): void {
    const { node } = this;
    if (!this.isRoot) {
      if (changes & Change.Transform) this.move();
      if (changes & Change.Active) this.visible = node.active;
    }
    if (changes & (Change.Look | Change.Size)) this.refreshLooks();
    if (changes & Change.Layer) {
      for (const look of this.looks.values()) look.setLayer(layerBit(node.layer));
      this.world.isReordered = true;
    }
    if (changes & Change.Children) this.arrange();
  }

  /** The node has left the world: should it return, it is read anew. */
  close(): void {
    this.removeFromParent();
    for (const child of [...this.children]) if (child instanceof Place) child.close();
    for (const look of this.looks.values()) look.dispose();
    this.looks.clear();
    if (this.node.view === this) this.node.view = null;
  }

  private move(): void {
    const { position, rotation, scale } = this.node;
    const m = compose(scratch, position, rotation, scale);
    this.matrix.set(m[0], m[3], m[6], m[9], m[1], m[4], m[7], m[10], m[2], m[5], m[8], m[11], 0, 0, 0, 1);
    this.matrixWorldNeedsUpdate = true;
  }

  private refreshLooks(): void {
    const { node, looks, world } = this;
    for (const [part, look] of looks) {
      if (node.components.includes(part as never)) continue;
      look.dispose();
      looks.delete(part);
    }
    for (const part of node.components) {
      let look = looks.get(part);
      if (!look) {
        if (part === node.look && !this.isRoot) look = new FlatView(node.look, world);
        else if (part instanceof ModelPart) look = new PartView(part, world);
        else if (part instanceof Camera) look = new CameraView(part, world);
        else if (part instanceof Light) look = new LightView(part, world);
        else continue;
        looks.set(part, look);
        this.add(look);
        look.setLayer(layerBit(node.layer));
      }
      look.refresh();
    }
  }

  private arrange(): void {
    const { node, world } = this;
    world.isReordered = true;
    for (const place of [...this.children]) {
      // One that has moved within the world is taken over by its new parent.
      if (place instanceof Place && place.node.parent !== node && !(place.node.parent?.view instanceof Place)) {
        place.close();
      }
    }
    for (const child of node.children) {
      const { view } = child;
      if (view instanceof Place && view.world === world) {
        if (view.parent !== this) this.add(view);
        view.matrixWorldNeedsUpdate = true;
        continue;
      }
      if (view instanceof Place) view.close();
      // Inactive ones wait until they are needed.
      if (child.active) this.add(new Place(child, world));
    }
  }
}
