/** A point or a direction; 2D code leaves `z` out. */
export interface Vec3 {
  x: number;
  y: number;
  z: number;
}

export interface Vec2 {
  x: number;
  y: number;
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A colour with channels from 0 to 255. */
export interface Color {
  r: number;
  g: number;
  b: number;
  a: number;
}

export const vec3 = (x = 0, y = 0, z = 0): Vec3 => ({ x, y, z });
export const rgba = (r = 255, g = 255, b = 255, a = 255): Color => ({ r, g, b, a });

/** Reads "#rgb", "#rrggbb" and "#rrggbbaa"; anything else is white. */
export function hex(text: string): Color {
  let digits = text.replace('#', '');
  if (digits.length === 3) digits = digits.replace(/./g, '$&$&');
  if (!/^([0-9a-f]{6}|[0-9a-f]{8})$/i.test(digits)) return rgba();
  const channel = (at: number) => Number.parseInt(digits.slice(at, at + 2), 16);
  return rgba(channel(0), channel(2), channel(4), digits.length === 8 ? channel(6) : 255);
}

export function toHex(color: Color): string {
  const pair = (value: number) => Math.round(value).toString(16).padStart(2, '0');
  return `#${pair(color.r)}${pair(color.g)}${pair(color.b)}${color.a === 255 ? '' : pair(color.a)}`;
}

export const sameColor = (a: Color, b: Color): boolean => a.r === b.r && a.g === b.g && a.b === b.b && a.a === b.a;
