/*
 * Finds the first node that a ray meets by testing the ray against the triangles of model parts.
 * Enabled colliders stand in one shared set, which `nearestHit` walks, keeping the smallest
 * distance. Each collider takes its part's triangles and the node's world matrix to `distanceTo`,
 * so all the arithmetic happens in world space.
 */
import { Component } from '../core/component';
import { type Matrix, transform } from '../core/matrix';
import type { Node } from '../core/node';
import { component } from '../core/registry';
import { type Vec3, vec3 } from '../core/values';
import { ModelPart } from './ModelPart';

declare module '../core/node' {
  interface Node {
    readonly $Collider: Collider;
  }
}

export interface Ray {
  readonly from: Vec3;
  /** Of length 1. */
  readonly direction: Vec3;
}

export interface Hit {
  readonly node: Node;
  readonly point: Vec3;
  readonly distance: number;
}

const solid = new Set<Collider>();

/** Lets rays hit the shape of the model part on its node. */
@component('Collider')
export class Collider extends Component {
  static readonly once = true;

  onEnable(): void {
    solid.add(this);
  }

  onDisable(): void {
    solid.delete(this);
  }

  /** How far along the ray the shape begins; infinity if the ray misses it. */
  distance(ray: Ray): number {
    // Looked up for each ray, so a part or model that comes later counts without further notice.
    const part = this.node.getComponent(ModelPart);
    const mesh = part?.mesh ?? null;
    if (!part?.modelData || mesh === null) return Number.POSITIVE_INFINITY;
    return distanceTo(part.modelData.triangles(mesh), this.node.worldMatrix(), ray);
  }
}

/** The first collider on the ray's way, of those that count. */
export function nearestHit(ray: Ray, counts: (node: Node) => boolean = () => true): Hit | null {
  let nearest: Collider | null = null;
  let distance = Number.POSITIVE_INFINITY;
  for (const collider of solid) {
    if (!counts(collider.node)) continue;
    const own = collider.distance(ray);
    // A miss is infinite and never passes here, not even as the first; of equal distances the
    // collider met earlier stays.
    if (own >= distance) continue;
    distance = own;
    nearest = collider;
  }
  if (!nearest) return null;
  const { from, direction } = ray;
  const point = vec3(from.x + direction.x * distance, from.y + direction.y * distance, from.z + direction.z * distance);
  return { node: nearest.node, point, distance };
}

function distanceTo(triangles: Float32Array, matrix: Matrix, { from, direction }: Ray): number {
  let nearest = Number.POSITIVE_INFINITY;
  const corner = (at: number) => transform(matrix, vec3(triangles[at], triangles[at + 1], triangles[at + 2]));
  for (let at = 0; at < triangles.length; at += 9) {
    const a = corner(at);
    const ab = minus(corner(at + 3), a);
    const ac = minus(corner(at + 6), a);
    const across = cross(direction, ac);
    const det = dot(ab, across);
    // The ray runs along the triangle. Both of its sides count.
    if (Math.abs(det) < 1e-12) continue;
    const toFrom = minus(from, a);
    // `u` and `v` say how far the hit lies along `ab` and `ac`. With corners (0,0,0), (1,0,0),
    // (0,1,0) and a ray from (0.25,0.25,5) along (0,0,-1), `det` is 1, `u` and `v` are 0.25 and
    // the distance is 5.
    const u = dot(toFrom, across) / det;
    const turned = cross(toFrom, ab);
    const v = dot(direction, turned) / det;
    if (u < 0 || v < 0 || u + v > 1) continue;
    const distance = dot(ac, turned) / det;
    // A negative distance lies behind the ray's start.
    if (distance >= 0 && distance < nearest) nearest = distance;
  }
  return nearest;
}

const minus = (a: Vec3, b: Vec3): Vec3 => vec3(a.x - b.x, a.y - b.y, a.z - b.z);
const dot = (a: Vec3, b: Vec3): number => a.x * b.x + a.y * b.y + a.z * b.z;
const cross = (a: Vec3, b: Vec3): Vec3 => vec3(a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x);
