import type { Texture } from 'pixi.js';
import type { Color } from '../core/values';
import type { Slot } from '../skeleton/pose';

/** Marks what brightens what lies behind it: figures have such parts between others. */
const GLOW = 4;
const NOTHING = { x: 0, y: 0, width: 0, height: 0 };

/** Writes one coordinate of each corner of a figure's pictures: `x` and `y` of the figure lead there from `origin`. */
export function placeFigure(
  slots: readonly Slot[],
  floats: Float32Array,
  start: number,
  stride: number,
  x: number,
  y: number,
  origin: number,
): void {
  for (let i = 0, at = start; i < slots.length; i++, at += 4 * stride) {
    const { matrix } = slots[i];
    const corner = x * matrix[4] + y * matrix[5] + origin;
    const across = x * matrix[0] + y * matrix[1];
    const down = x * matrix[2] + y * matrix[3];
    floats[at] = corner;
    floats[at + stride] = corner + across;
    floats[at + 2 * stride] = corner + across + down;
    floats[at + 3 * stride] = corner + down;
  }
}

/** Writes the rest of each corner: its place in the picture, its colour and its mark. */
export function dressFigure(
  slots: readonly Slot[],
  texture: Texture,
  floats: Float32Array,
  words: Uint32Array,
  start: number,
  stride: number,
  color: number,
  mark: number,
): void {
  const { width: wide, height: high } = texture;
  for (let i = 0, at = start; i < slots.length; i++, at += 4 * stride) {
    const { attachment, color: own, rest } = slots[i];
    const { x, y, width, height } = attachment ? attachment.region : NOTHING;
    const shown = shade(color, own);
    const marked = rest.blend === 'add' ? mark | GLOW : mark;
    for (let corner = 0, to = at; corner < 4; corner++, to += stride) {
      floats[to] = (corner === 1 || corner === 2 ? x + width : x) / wide;
      floats[to + 1] = (corner > 1 ? y + height : y) / high;
      words[to + 2] = shown;
      words[to + 3] = marked;
    }
  }
}

/** Multiplies the channels of a colour. */
function shade(color: number, { r, g, b, a }: Color): number {
  if (r === 255 && g === 255 && b === 255 && a === 255) return color;
  const red = ((color & 255) * r) / 255;
  const green = (((color >> 8) & 255) * g) / 255;
  const blue = (((color >> 16) & 255) * b) / 255;
  const alpha = ((color >>> 24) * a) / 255;
  return red | (green << 8) | (blue << 16) | (alpha << 24);
}
