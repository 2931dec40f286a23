import type { Node } from '../core/node';
import { component } from '../core/registry';
import { type Vec2, type Vec3, vec3 } from '../core/values';
import { view } from '../core/view';
import { nearestHit, type Ray } from './Collider';
import { SpaceComponent } from './SpaceComponent';
import { worldOf } from './World';

declare module '../core/node' {
  interface Node {
    readonly $Camera: Camera;
  }
}

const RADIANS = Math.PI / 180;

/**
 * Shows its 3D world in perspective, along the node's negative z axis, over the whole window. Points on the screen are
 * those of the 2D layout's world: layout units from the lower left corner, as touches give them.
 *
 *     bar.position = camera.worldToNode(unit.worldPosition, bar.parent!);
 *     const part = camera.pick(event.touch.location);
 */
@component('Camera')
export class Camera extends SpaceComponent {
  static readonly once = true;
  static readonly settings = ['fov', 'near', 'far', 'priority', 'layers'];

  private angle = 45;
  private from = 0.1;
  private to = 1000;
  private order = 0;
  private shown: readonly string[] | null = null;

  onEnable(): void {
    const world = worldOf(this.node);
    if (world.parent && !world.is3D) console.warn(`The camera "${this.node.name}" needs a World around it to see.`);
    super.onEnable();
  }

  /** The angle of view from top to bottom, in degrees. */
  get fov(): number {
    return this.angle;
  }
  set fov(degrees: number) {
    if (degrees === this.angle) return;
    this.angle = degrees;
    this.changed();
  }

  /** What is nearer, or beyond `far`, is not drawn. */
  get near(): number {
    return this.from;
  }
  set near(near: number) {
    this.from = near;
    this.changed();
  }

  get far(): number {
    return this.to;
  }
  set far(far: number) {
    this.to = far;
    this.changed();
  }

  /** Of several cameras in one world, those with a higher number draw over the others. */
  get priority(): number {
    return this.order;
  }
  set priority(priority: number) {
    this.order = priority;
    this.changed();
  }

  /** The render layers that this camera shows; null for all. */
  get layers(): readonly string[] | null {
    return this.shown;
  }
  set layers(layers: readonly string[] | null) {
    this.shown = layers;
    this.changed();
  }

  /** How far a point lies in front of the camera, along its view. */
  depthOf(worldPoint: Vec3): number {
    return -this.node.toLocal(worldPoint).z;
  }

  /** Where a point appears on the screen; `z` is its depth, negative behind the camera. */
  worldToScreen(worldPoint: Vec3): Vec3 {
    const { x, y, z } = this.node.toLocal(worldPoint);
    const scale = this.unitsPerSlope / (-z || Number.EPSILON);
    return vec3(view.width / 2 + x * scale, view.height / 2 + y * scale, -z);
  }

  /** The point that appears at that place on the screen, so far in front of the camera. */
  screenToWorld(screenPoint: Vec2 | Vec3, depth = (screenPoint as Vec3).z ?? this.from): Vec3 {
    const scale = depth / this.unitsPerSlope;
    const x = (screenPoint.x - view.width / 2) * scale;
    const y = (screenPoint.y - view.height / 2) * scale;
    return this.node.toWorld(vec3(x, y, -depth));
  }

  /** Where a point appears, in the space of a node of the 2D layout. */
  worldToNode(worldPoint: Vec3, node: Node): Vec3 {
    const { x, y } = this.worldToScreen(worldPoint);
    return node.toLocal({ x, y });
  }

  /** From the camera through a place on the screen. */
  rayThrough(screenPoint: Vec2): Ray {
    const from = this.node.worldPosition;
    const to = this.screenToWorld(screenPoint, 1);
    const [x, y, z] = [to.x - from.x, to.y - from.y, to.z - from.z];
    const length = Math.hypot(x, y, z) || 1;
    return { from, direction: vec3(x / length, y / length, z / length) };
  }

  /** The nearest node with a `Collider` at a place on the screen. */
  pick(screenPoint: Vec2): Node | null {
    const world = worldOf(this.node);
    const isSeen = (node: Node) => (!this.shown || this.shown.includes(node.layer)) && worldOf(node) === world;
    return nearestHit(this.rayThrough(screenPoint), isSeen)?.node ?? null;
  }

  /** Layout units on the screen for a point one unit aside and one unit away. */
  private get unitsPerSlope(): number {
    return view.height / 2 / Math.tan((this.angle * RADIANS) / 2);
  }
}
