import type { Matrix4, Object3D } from 'three';
import { Change } from '../../core/changes';
import type { Component } from '../../core/component';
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

/** What a component of a node looks like in 3D. */
export interface Look {
  /** Reads the component again. */
  refresh(): void;
  setLayer(bits: number): void;
  dispose(): void;
}

/** Where a node stands in the world, for the 3D library. */
export function copyPlace(node: Node, to: Matrix4): void {
  const m = node.worldMatrix();
  to.set(m[0], m[3], m[6], m[9], m[1], m[4], m[7], m[10], m[2], m[5], m[8], m[11], 0, 0, 0, 1);
}

/** For objects that stay where their parent is: the library need not work out their place, except once. */
export function pin<T extends Object3D>(object: T): T {
  object.matrixAutoUpdate = false;
  object.matrixWorldNeedsUpdate = true;
  return object;
}

/** A node in 3D: what it shows there, and the places of its children. */
export class Place {
  parent: Place | null = null;
  children: readonly Place[] = [];
  /** The picture, text or skeleton among its looks. */
  flat: FlatView | null = null;
  /** By the component that they show. */
  private readonly looks = new Map<Component, Look>();

  /** The root of a world is the node that holds it, and has its view in the 2D layout. */
  constructor(
    readonly node: Node,
    readonly world: WorldScene,
    private readonly isRoot = false,
  ) {
    if (!isRoot) {
      node.view = this;
      node.changes = 0;
    }
    this.update(EVERYTHING);
  }

  update(changes: number): void {
    if (changes & Change.Body) this.refreshLooks();
    else if (changes & (Change.Look | Change.Size)) this.refreshFlat();
    else if (changes & Change.Pose) this.flat?.painted();
    if (changes & Change.Layer)
      for (const look of this.looks.values()) this.touched(look).setLayer(layerBit(this.node.layer));
    if (changes & Change.Children) this.arrange();
    if (changes & (Change.Active | Change.Children | Change.Layer)) this.world.isReordered = true;
  }

  /** The node has left the world: should it return, it is read anew. */
  close(): void {
    for (const child of this.children) if (child.parent === this) child.close();
    for (const look of this.looks.values()) this.touched(look).dispose();
    this.looks.clear();
    if (this.node.view === this) this.node.view = null;
  }

  /** Paints the flat things here and below again. */
  repaint(): void {
    this.flat?.refresh();
    for (const child of this.children) child.repaint();
  }

  /** The short way: nothing else about the node has changed. */
  private refreshFlat(): void {
    const { flat, node } = this;
    if (flat && flat.look === node.look) flat.refresh();
    else this.refreshLooks();
  }

  private refreshLooks(): void {
    const { node, looks } = this;
    for (const [part, look] of looks) {
      if (node.components.includes(part)) continue;
      this.touched(look).dispose();
      looks.delete(part);
      if (look === this.flat) this.flat = null;
    }
    for (const part of node.components) {
      let look = looks.get(part) ?? null;
      if (!look) {
        look = this.lookOf(part);
        if (!look) continue;
        looks.set(part, look);
        look.setLayer(layerBit(node.layer));
      }
      this.touched(look).refresh();
    }
  }

  /** Flat things are written anew by themselves; for all others the whole world is. */
  private touched(look: Look): Look {
    if (look !== this.flat) this.world.isStale = true;
    return look;
  }

  private lookOf(part: Component): Look | null {
    const { node, world } = this;
    if (part === node.look && !this.isRoot) {
      this.flat = new FlatView(node.look, world);
      return this.flat;
    }
    if (part instanceof ModelPart) return new PartView(part, world);
    if (part instanceof Camera) return new CameraView(part, world);
    if (part instanceof Light) return new LightView(part, world);
    return null;
  }

  private arrange(): void {
    const { node, world } = this;
    for (const place of this.children) {
      const now = place.node.parent;
      // One that has moved within the world is taken over by its new parent.
      if (now !== node && place.parent === this && !(now?.view instanceof Place)) place.close();
    }
    const places: Place[] = [];
    for (const child of node.children) {
      // What lies in the 2D layout is no part of the scene's own world.
      if (!node.parent && child.transform) continue;
      let place = child.view;
      if (!(place instanceof Place && place.world === world)) {
        if (place instanceof Place) place.close();
        // Inactive ones wait until they are needed.
        if (!child.active) continue;
        place = new Place(child, world);
      }
      (place as Place).parent = this;
      places.push(place as Place);
    }
    this.children = places;
  }
}
