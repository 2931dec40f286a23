import type { BLEND_MODES, Texture } from 'pixi.js';
import type { Matrix } from '../core/matrix';
import type { Color } from '../core/values';
import type { Pose, Slot } from '../skeleton/pose';

/** Marks what brightens what lies behind it: figures have such parts between others. */
const GLOW = 4;
const NOTHING = { x: 0, y: 0, width: 0, height: 0 };

/** What adds its light differs in the colours alone. */
const modeOf = ({ rest }: Slot): BLEND_MODES => (rest.blend === 'add' ? 'normal' : rest.blend);

/**
 * Neighbouring pictures of a skeleton that blend alike, four corners each. In most frames they only move; the rest of
 * what the vertex buffer says of them is written when it changes.
 */
export class Figure {
  readonly slots: Slot[] = [];
  private looks = -1;
  private color = 0;
  private mark = 0;

  constructor(
    private readonly pose: Pose,
    readonly mode: BLEND_MODES,
  ) {}

  /** All of a skeleton, from the back to the front. */
  static all(pose: Pose): readonly Figure[] {
    const figures: Figure[] = [];
    for (const slot of pose.slots) {
      const mode = modeOf(slot);
      if (figures.at(-1)?.mode !== mode) figures.push(new Figure(pose, mode));
      figures.at(-1)!.slots.push(slot);
    }
    return figures;
  }

  /** The buffer knows nothing of it yet. */
  forget(): void {
    this.looks = -1;
  }

  /** Writes one coordinate of each corner: `x` and `y` of the skeleton lead there from `origin`. */
  place(floats: Float32Array, start: number, stride: number, x: number, y: number, origin: number): void {
    const { slots } = this;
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

  /** The same for all three coordinates of a world at once, as most figures of a battle need it. */
  stand(floats: Float32Array, start: number, stride: number, place: Readonly<Matrix>): void {
    const { slots } = this;
    const { 0: xx, 1: xy, 2: xz, 3: yx, 4: yy, 5: yz, 9: x0, 10: y0, 11: z0 } = place;
    for (let i = 0, at = start; i < slots.length; i++) {
      const { 0: a, 1: b, 2: c, 3: d, 4: tx, 5: ty } = slots[i].matrix;
      const x = xx * tx + yx * ty + x0;
      const y = xy * tx + yy * ty + y0;
      const z = xz * tx + yz * ty + z0;
      const acrossX = xx * a + yx * b;
      const acrossY = xy * a + yy * b;
      const acrossZ = xz * a + yz * b;
      const downX = xx * c + yx * d;
      const downY = xy * c + yy * d;
      const downZ = xz * c + yz * d;
      floats[at] = x;
      floats[at + 1] = y;
      floats[at + 2] = z;
      at += stride;
      floats[at] = x + acrossX;
      floats[at + 1] = y + acrossY;
      floats[at + 2] = z + acrossZ;
      at += stride;
      floats[at] = x + acrossX + downX;
      floats[at + 1] = y + acrossY + downY;
      floats[at + 2] = z + acrossZ + downZ;
      at += stride;
      floats[at] = x + downX;
      floats[at + 1] = y + downY;
      floats[at + 2] = z + downZ;
      at += stride;
    }
  }

  /** Writes the rest of each corner: its place in the picture, its colour and its mark. */
  dress(
    texture: Texture,
    floats: Float32Array,
    words: Uint32Array,
    start: number,
    stride: number,
    color: number,
    mark: number,
  ): void {
    const { slots, pose } = this;
    if (pose.looks === this.looks && color === this.color && mark === this.mark) return;
    this.looks = pose.looks;
    this.color = color;
    this.mark = mark;
    for (let i = 0, at = start; i < slots.length; i++, at += 4 * stride) {
      const { attachment, color: own, rest } = slots[i];
      const { x, y, width, height } = attachment ? attachment.region : NOTHING;
      const shown = shade(color, own);
      const marked = rest.blend === 'add' ? mark | GLOW : mark;
      for (let corner = 0, to = at; corner < 4; corner++, to += stride) {
        floats[to] = (corner === 1 || corner === 2 ? x + width : x) / texture.width;
        floats[to + 1] = (corner > 1 ? y + height : y) / texture.height;
        words[to + 2] = shown;
        words[to + 3] = marked;
      }
    }
  }
}

/** Multiplies the channels of a colour. */
function shade(color: number, { r, g, b, a }: Color): number {
  const red = ((color & 255) * r) / 255;
  const green = (((color >> 8) & 255) * g) / 255;
  const blue = (((color >> 16) & 255) * b) / 255;
  const alpha = ((color >>> 24) * a) / 255;
  return red | (green << 8) | (blue << 16) | (alpha << 24);
}
