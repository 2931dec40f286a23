import { type Vec3, vec3 } from '../core/values';

const DEGREES = 180 / Math.PI;

/** A node's angles (degrees, about z, then x, then y) for a turn given by where it carries the three axes. */
export function anglesOfAxes(right: Vec3, up: Vec3, back: Vec3): Vec3 {
  // Looking straight up or down, turns about z and y are the same.
  if (Math.abs(back.y) > 0.999999) {
    return vec3(back.y < 0 ? 90 : -90, Math.atan2(-right.z, right.x) * DEGREES, 0);
  }
  return vec3(-Math.asin(back.y) * DEGREES, Math.atan2(back.x, back.z) * DEGREES, Math.atan2(right.y, up.y) * DEGREES);
}

/** The same for a quaternion. */
export function anglesOf(x: number, y: number, z: number, w: number): Vec3 {
  return anglesOfAxes(
    vec3(1 - 2 * (y * y + z * z), 2 * (x * y + w * z), 2 * (x * z - w * y)),
    vec3(2 * (x * y - w * z), 1 - 2 * (x * x + z * z), 2 * (y * z + w * x)),
    vec3(2 * (x * z + w * y), 2 * (y * z - w * x), 1 - 2 * (x * x + y * y)),
  );
}
