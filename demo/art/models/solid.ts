export type Vec = readonly [x: number, y: number, z: number];

/** A block with cut edges that may narrow and lean towards its far end. */
export interface Block {
  /** The middle of its near end. */
  at: Vec;
  /** Width and depth of the near end, and the way to the far one. */
  size: readonly [width: number, length: number, depth: number];
  /** Size of the far end against the near one. */
  taper?: number | readonly [width: number, depth: number];
  /** How far the far end is shifted to the right and to the front. */
  lean?: readonly [x: number, z: number];
  /** Blocks stand up unless they point forward. */
  forward?: boolean;
  /** How much of the corners is cut away; a half gives a diamond. */
  cut?: number;
  /** Corners of a round block; without it the block is a box. */
  round?: number;
}

/** The flat faces of many blocks, ready for a mesh. */
export class Solid {
  readonly positions: number[] = [];
  readonly normals: number[] = [];
  readonly colors: number[] = [];

  get isEmpty(): boolean {
    return this.positions.length === 0;
  }

  block(color: string, { at, size, taper = 1, lean = [0, 0], forward = false, cut = 0.16, round }: Block): this {
    const [width, length, depth] = size;
    const [tw, td] = typeof taper === 'number' ? [taper, taper] : taper;
    const outline = round ? circle(round) : box(cut);
    const place = (x: number, y: number, z: number): Vec =>
      forward ? [at[0] + x, at[1] + z, at[2] + y] : [at[0] + x, at[1] + y, at[2] + z];
    const near = outline.map(([x, z]) => place(x * width, 0, z * depth));
    const far = outline.map(([x, z]) => place(x * width * tw + lean[0], length, z * depth * td + lean[1]));
    // Pointing forward swaps two axes, which turns the faces inside out.
    const face = (...corners: Vec[]) => this.face(color, forward ? corners.reverse() : corners);
    for (let i = 0; i < outline.length; i++) {
      const j = (i + 1) % outline.length;
      face(near[i], near[j], far[j], far[i]);
    }
    face(...far);
    face(...near.toReversed());
    return this;
  }

  /** A flat polygon, its corners counter-clockwise as seen from outside; several colours run from corner to corner. */
  face(color: string | readonly string[], corners: readonly Vec[]): void {
    const [a, b, c] = corners as [Vec, Vec, Vec];
    const u = [b[0] - a[0], b[1] - a[1], b[2] - a[2]] as const;
    const v = [c[0] - a[0], c[1] - a[1], c[2] - a[2]] as const;
    const normal = [u[1] * v[2] - u[2] * v[1], u[2] * v[0] - u[0] * v[2], u[0] * v[1] - u[1] * v[0]];
    const length = Math.hypot(...normal);
    if (length === 0) return;
    const tints = typeof color === 'string' ? [linear(color)] : color.map(linear);
    for (let i = 1; i < corners.length - 1; i++) {
      for (const corner of [0, i, i + 1]) {
        this.positions.push(...corners[corner]);
        this.normals.push(normal[0] / length, normal[1] / length, normal[2] / length);
        this.colors.push(...tints[corner % tints.length]);
      }
    }
  }
}

const box = (cut: number): [number, number][] => {
  const c = 0.5 - cut;
  return cut
    ? [
        [c, 0.5],
        [0.5, c],
        [0.5, -c],
        [c, -0.5],
        [-c, -0.5],
        [-0.5, -c],
        [-0.5, c],
        [-c, 0.5],
      ]
    : [
        [0.5, 0.5],
        [0.5, -0.5],
        [-0.5, -0.5],
        [-0.5, 0.5],
      ];
};

const circle = (corners: number): [number, number][] =>
  Array.from({ length: corners }, (_, i) => {
    const angle = (-i * 2 * Math.PI) / corners;
    return [Math.cos(angle) / 2, Math.sin(angle) / 2];
  });

/** The colour as glTF wants it. */
export function linear(color: string): [number, number, number] {
  const n = Number.parseInt(color.slice(1), 16);
  const channel = (value: number) => Math.round((value / 255) ** 2.2 * 1000) / 1000;
  return [channel(n >> 16), channel((n >> 8) & 255), channel(n & 255)];
}
