import type { Camera, Vec3 } from '@/engine';
import type { Progress } from '@/engine/tween';

const RADIANS = Math.PI / 180;

/** Shared helpers for 3D views. */
export class Tool3D {
  /** How far a point lies in front of the camera. */
  static getWorldPosCameraDepth(camera: Camera, worldPos: Vec3): number {
    return camera.depthOf(worldPos);
  }

  /** How far the camera must go forward for the point to show `ratio` times as large. */
  static getAddDepthByWorldPosScale(ratio: number, camera: Camera, worldPos: Vec3): number {
    return camera.depthOf(worldPos) * (1 - 1 / ratio);
  }

  /** Moves the camera forward. */
  static cameraAddDepth(camera: Camera, depth: number): void {
    camera.node.worldPosition = camera.node.toWorld({ x: 0, y: 0, z: -depth });
  }

  // ---- Curves through the space, with two points that bend them

  /** One coordinate of a curve, at `t` from 0 to 1. */
  static bezier3To(a: number, b: number, c: number, d: number, t: number): number {
    const rest = 1 - t;
    return rest * rest * rest * a + 3 * rest * rest * t * b + 3 * rest * t * t * c + t * t * t * d;
  }

  /** The length of a curve, measured over so many straight pieces. */
  static getBezierFuzzyLen(p0: Vec3, p1: Vec3, p2: Vec3, p3: Vec3, samples: number): number {
    const at = (axis: 'x' | 'y' | 'z', t: number) => Tool3D.bezier3To(p0[axis], p1[axis], p2[axis], p3[axis], t);
    let length = 0;
    let last = p0;
    for (let i = 1; i <= samples; i++) {
      const t = i / samples;
      const next = { x: at('x', t), y: at('y', t), z: at('z', t) };
      length += Math.hypot(next.x - last.x, next.y - last.y, next.z - last.z);
      last = next;
    }
    return length;
  }

  /** For tweens: takes one coordinate along a curve that these points bend. */
  static bezierProgress(c1: Vec3, c2: Vec3, axis: 'x' | 'y' | 'z'): Progress {
    return (from, to, ratio) => Tool3D.bezier3To(from, c1[axis], c2[axis], to, ratio);
  }

  /** The same for all coordinates: `to(1, { position }, { progress: { position: Tool3D.curve(c1, c2) } })`. */
  static curve(c1: Vec3, c2: Vec3): Record<'x' | 'y' | 'z', Progress> {
    const along = (axis: 'x' | 'y' | 'z') => Tool3D.bezierProgress(c1, c2, axis);
    return { x: along('x'), y: along('y'), z: along('z') };
  }

  // ---- Directions

  /** The angles with which a node's z axis points from one place to another. */
  static twoPointsEulerAngles(from: Vec3, to: Vec3, out: Vec3): Vec3 {
    const [x, y, z] = [to.x - from.x, to.y - from.y, to.z - from.z];
    out.x = -Math.atan2(y, Math.hypot(x, z)) / RADIANS;
    out.y = Math.atan2(x, z) / RADIANS;
    out.z = 0;
    return out;
  }

  /** Turns a point so that what was its z axis runs from one place to another. */
  static getLocalPosRotate(from: Vec3, to: Vec3, { x, y, z }: Vec3, out: Vec3): Vec3 {
    const { x: pitch, y: yaw } = Tool3D.twoPointsEulerAngles(from, to, out);
    const [sinP, cosP] = [Math.sin(pitch * RADIANS), Math.cos(pitch * RADIANS)];
    const [sinY, cosY] = [Math.sin(yaw * RADIANS), Math.cos(yaw * RADIANS)];
    const ahead = y * sinP + z * cosP;
    out.x = x * cosY + ahead * sinY;
    out.y = y * cosP - z * sinP;
    out.z = ahead * cosY - x * sinY;
    return out;
  }
}
