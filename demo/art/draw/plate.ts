import { darken, lighten, mix } from './color';
import { line, linear, path, shape } from './svg';

/** A material: `fill` is the id of its gradient, the rest are the colours of edges by the light they get. */
export interface Tone {
  id: string;
  light: string;
  side: string;
  dark: string;
  defs: string;
}

export function tone(id: string, color: string): Tone {
  return {
    id,
    light: lighten(color, 0.5),
    side: darken(color, 0.18),
    // Shadows catch a little of the cold light of space.
    dark: mix(darken(color, 0.62), '#2c86a8', 0.16),
    defs: linear(id, [
      [0, lighten(color, 0.2)],
      [0.5, color],
      [1, darken(color, 0.32)],
    ]),
  };
}

const LIGHT_X = -0.53;
const LIGHT_Y = -0.85;

/** Twice the area; its sign tells which way round the points go. */
function extent(p: readonly number[]): number {
  let area = 0;
  for (let i = 0, j = p.length - 2; i < p.length; j = i, i += 2) area += p[j] * p[i + 1] - p[i] * p[j + 1];
  return area;
}

/** The polygon with every side moved inwards by `depth`. */
function inset(p: readonly number[], depth: number, turn: number): number[] {
  const out = new Array<number>(p.length);
  const last = p.length - 2;
  let ax = p[0] - p[last];
  let ay = p[1] - p[last + 1];
  let a = Math.hypot(ax, ay) || 1;
  for (let i = 0; i <= last; i += 2) {
    const after = i === last ? 0 : i + 2;
    const bx = p[after] - p[i];
    const by = p[after + 1] - p[i + 1];
    const b = Math.hypot(bx, by) || 1;
    // The bisector, longer at sharp corners so that both sides move by `depth`, yet never past a short side.
    const nx = -(ay / a + by / b) * turn;
    const ny = (ax / a + bx / b) * turn;
    const reach = Math.min((2 * depth) / Math.max(nx * nx + ny * ny, 0.6), Math.min(a, b) * 0.45);
    out[i] = p[i] + nx * reach;
    out[i + 1] = p[i + 1] + ny * reach;
    ax = bx;
    ay = by;
    a = b;
  }
  return out;
}

/** From this size on a plate gets an engraved line, so that large ones don't look empty. */
const LARGE = 700;

/** An armour plate: a face with bevelled edges, lit from the top left. */
export function plate(points: readonly number[], material: Tone, bevel = 2.2): string {
  const area = extent(points);
  const turn = Math.sign(area);
  const face = inset(points, bevel, turn);
  let light = '';
  let dark = '';
  for (let i = 0; i < points.length; i += 2) {
    const j = (i + 2) % points.length;
    const dx = points[j] - points[i];
    const dy = points[j + 1] - points[i + 1];
    const lit = ((dy * LIGHT_X - dx * LIGHT_Y) * turn) / (Math.hypot(dx, dy) || 1);
    if (Math.abs(lit) < 0.3) continue;
    const side = path([points[i], points[i + 1], points[j], points[j + 1], face[j], face[j + 1], face[i], face[i + 1]]);
    if (lit > 0) light += side;
    else dark += side;
  }
  return (
    shape(points, material.side) +
    (dark && `<path d="${dark}" fill="${material.dark}"/>`) +
    (light && `<path d="${light}" fill="${material.light}"/>`) +
    shape(face, `url(#${material.id})`) +
    (area * turn > LARGE ? line(inset(face, bevel * 1.1, turn), material.dark, 0.7, 'opacity=".45"') : '')
  );
}

/** The points stretched about the origin and then moved. */
export function place(points: readonly number[], x = 0, y = 0, sx = 1, sy = sx): number[] {
  const out = new Array<number>(points.length);
  for (let i = 0; i < points.length; i += 2) {
    out[i] = points[i] * sx + x;
    out[i + 1] = points[i + 1] * sy + y;
  }
  return out;
}
