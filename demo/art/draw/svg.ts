/** Small pieces of SVG text. Points are flat lists x, y, x, y …; y points down. */

export const n = (value: number): number => Math.round(value * 10) / 10;

const texts: string[] = [];

/** A length as text. Pictures repeat the same few thousand lengths, and writing numbers is most of the work. */
function text(value: number): string {
  const tenths = Math.round(value * 10);
  if (tenths < -9999 || tenths > 29999) return String(tenths / 10);
  texts[tenths + 9999] ??= String(tenths / 10);
  return texts[tenths + 9999];
}

export function path(points: readonly number[], closed = true): string {
  let d = '';
  for (let i = 0; i < points.length; i += 2) d += `${i ? 'L' : 'M'}${text(points[i])} ${text(points[i + 1])}`;
  return closed ? `${d}Z` : d;
}

export const shape = (points: readonly number[], fill: string, more = '') =>
  `<path d="${path(points)}" fill="${fill}" ${more}/>`;

/** Safari leaves out thin straight lines that have an opacity as a whole, not those whose stroke has it. */
export const line = (points: readonly number[], stroke: string, width = 1, more = '') =>
  `<path d="${path(points, false)}" fill="none" stroke="${stroke}" stroke-width="${width}" ${more.replace(/\bopacity/, 'stroke-opacity')}/>`;

export const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${fill}" ${more}/>`;

export const ring = (x: number, y: number, r: number, stroke: string, width = 1, more = '') =>
  circle(x, y, r, 'none', `stroke="${stroke}" stroke-width="${width}" ${more}`);

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}" ${more}/>`;

export const rect = (x: number, y: number, w: number, h: number, fill: string, more = '') =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(w)}" height="${n(h)}" fill="${fill}" ${more}/>`;

export const group = (body: string, transform: string, more = '') => `<g transform="${transform}" ${more}>${body}</g>`;

/** Corners of a regular polygon, or of a star when `inner` is less than `r`. */
export function polygon(x: number, y: number, r: number, corners: number, turn = -90, inner = r): number[] {
  const points: number[] = [];
  const steps = inner === r ? corners : corners * 2;
  for (let i = 0; i < steps; i++) {
    const angle = ((turn + (360 * i) / steps) * Math.PI) / 180;
    const radius = steps !== corners && i % 2 ? inner : r;
    points.push(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius);
  }
  return points;
}

type Stop = readonly [offset: number, color: string, opacity?: number];

const stops = (list: readonly Stop[]) =>
  list
    .map(([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('');

/** A gradient across the box of each thing painted with it; `to` gives its direction (default: down and right). */
export const linear = (id: string, list: readonly Stop[], to: readonly [number, number] = [0.6, 1]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${to[0]}" y2="${to[1]}">${stops(list)}</linearGradient>`;

export const radial = (id: string, list: readonly Stop[], at: readonly [number, number, number] = [0.5, 0.5, 0.5]) =>
  `<radialGradient id="${id}" cx="${at[0]}" cy="${at[1]}" r="${at[2]}">${stops(list)}</radialGradient>`;

/** A soft light that fades out to nothing. */
export const glow = (id: string, color: string, strength = 1) =>
  radial(id, [
    [0, color, strength],
    [0.4, color, strength * 0.35],
    [1, color, 0],
  ]);

export const picture = (width: number, height: number, body: string, defs = '', viewBox = `0 0 ${width} ${height}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${
    defs && `<defs>${defs}</defs>`
  }${body}</svg>`;
