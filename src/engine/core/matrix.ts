import type { Vec3 } from './values';

/** An affine 3D transform: three columns and the origin, twelve numbers. */
export type Matrix = Float64Array;

export const RADIANS = Math.PI / 180;

export function identity(): Matrix {
  const m = new Float64Array(12);
  m[0] = m[4] = m[8] = 1;
  return m;
}

/** Rotation is by degrees: first about z, then x, then y. */
export function compose(out: Matrix, position: Vec3, rotation: Vec3, scale: Vec3): Matrix {
  const cz = Math.cos(rotation.z * RADIANS);
  const sz = Math.sin(rotation.z * RADIANS);
  if (rotation.x === 0 && rotation.y === 0) {
    out[0] = cz * scale.x;
    out[1] = sz * scale.x;
    out[2] = 0;
    out[3] = -sz * scale.y;
    out[4] = cz * scale.y;
    out[5] = out[6] = out[7] = 0;
    out[8] = scale.z;
  } else {
    const cx = Math.cos(rotation.x * RADIANS);
    const sx = Math.sin(rotation.x * RADIANS);
    const cy = Math.cos(rotation.y * RADIANS);
    const sy = Math.sin(rotation.y * RADIANS);
    out[0] = (cy * cz + sy * sx * sz) * scale.x;
    out[1] = cx * sz * scale.x;
    out[2] = (-sy * cz + cy * sx * sz) * scale.x;
    out[3] = (-cy * sz + sy * sx * cz) * scale.y;
    out[4] = cx * cz * scale.y;
    out[5] = (sy * sz + cy * sx * cz) * scale.y;
    out[6] = sy * cx * scale.z;
    out[7] = -sx * scale.z;
    out[8] = cy * cx * scale.z;
  }
  out[9] = position.x;
  out[10] = position.y;
  out[11] = position.z;
  return out;
}

/** out = a · b; `out` may be one of them. */
export function multiply(out: Matrix, a: Matrix, b: Matrix): Matrix {
  const [a0, a1, a2, a3, a4, a5, a6, a7, a8, a9, a10, a11] = a as unknown as number[];
  for (let column = 0; column < 12; column += 3) {
    const x = b[column];
    const y = b[column + 1];
    const z = b[column + 2];
    const w = column === 9 ? 1 : 0;
    out[column] = a0 * x + a3 * y + a6 * z + a9 * w;
    out[column + 1] = a1 * x + a4 * y + a7 * z + a10 * w;
    out[column + 2] = a2 * x + a5 * y + a8 * z + a11 * w;
  }
  return out;
}

export function transform(m: Matrix, p: Vec3): Vec3 {
  return {
    x: m[0] * p.x + m[3] * p.y + m[6] * p.z + m[9],
    y: m[1] * p.x + m[4] * p.y + m[7] * p.z + m[10],
    z: m[2] * p.x + m[5] * p.y + m[8] * p.z + m[11],
  };
}

/** The point that `m` carries to `p`. Along an axis of scale 0 it is the origin. */
export function untransform(m: Matrix, p: Vec3): Vec3 {
  const x = p.x - m[9];
  const y = p.y - m[10];
  const z = p.z - m[11];
  const flatZ = m[2] === 0 && m[5] === 0 && m[6] === 0 && m[7] === 0;
  if (flatZ) {
    const det = m[0] * m[4] - m[1] * m[3];
    if (det === 0) return alongAxes(m, x, y, z);
    return { x: (m[4] * x - m[3] * y) / det, y: (m[0] * y - m[1] * x) / det, z: m[8] === 0 ? 0 : z / m[8] };
  }
  const c0 = m[4] * m[8] - m[5] * m[7];
  const c1 = m[5] * m[6] - m[3] * m[8];
  const c2 = m[3] * m[7] - m[4] * m[6];
  const det = m[0] * c0 + m[1] * c1 + m[2] * c2;
  if (det === 0) return alongAxes(m, x, y, z);
  return {
    x: (c0 * x + c1 * y + c2 * z) / det,
    y: ((m[2] * m[7] - m[1] * m[8]) * x + (m[0] * m[8] - m[2] * m[6]) * y + (m[1] * m[6] - m[0] * m[7]) * z) / det,
    z: ((m[1] * m[5] - m[2] * m[4]) * x + (m[2] * m[3] - m[0] * m[5]) * y + (m[0] * m[4] - m[1] * m[3]) * z) / det,
  };
}

function alongAxes(m: Matrix, x: number, y: number, z: number): Vec3 {
  const along = (at: number) => {
    const length = m[at] ** 2 + m[at + 1] ** 2 + m[at + 2] ** 2;
    return length === 0 ? 0 : (m[at] * x + m[at + 1] * y + m[at + 2] * z) / length;
  };
  return { x: along(0), y: along(3), z: along(6) };
}
