import type { TextureSource } from 'pixi.js';
import { type Color, rgba, toHex } from '../core/values';
import { Text } from '../ui/Text';
import type { TextBlock } from '../ui/text/block';
import { Ink } from './batch';
import { paintWith } from './painters';
import { TextPages, type TextPlace } from './TextPage';
import { type InkArea, TextCanvas, type TextInk } from './textCanvas';
import { textureOf } from './textures';

/** How many texts that nobody shows are kept for their return. */
const MOST_IDLE = 300;
const WHITE = rgba();
/** Letters may stand out of their line, more so in italics. */
const OVERHANG = 3;
/** More pixels at a side no canvas and no texture is sure to have: a text that is higher is put together from parts. */
const [WIDEST, HIGHEST] = [4000, 2000];
/** The rest of an overlong text isn't drawn: it would take the memory of all others. */
const MOST_PARTS = 8;

interface TextImage extends TextPlace {
  readonly key: string;
  users: number;
}

/** Draws texts and shares the pictures of equal ones. */
class TextImages {
  /** Pixels for one unit of the layout. */
  scale = 1;
  /** Makes a texture exist for the graphics processor; the renderer sets it. */
  init: (source: TextureSource) => void = () => {};
  /** Textures are gone that draw calls may still name, though none of their texts lies there; the renderer sets it. */
  lost: () => void = () => {};
  private readonly canvas = new TextCanvas();
  private readonly pages = new TextPages(() => this.lost());
  private readonly images = new Map<string, TextImage>();
  private readonly idle = new Set<TextImage>();
  /** Shown until their texts have been drawn anew. */
  private readonly outdated = new Set<TextImage>();

  take(key: string, block: TextBlock, area: InkArea, ink: TextInk): TextImage {
    let image = this.images.get(key);
    if (!image) {
      this.canvas.draw(block, area, ink);
      const width = Math.ceil(area.width * ink.scale);
      const height = Math.ceil(area.height * ink.scale);
      image = { ...this.pages.store(this.canvas.canvas, width, height, this.init), key, users: 0 };
      this.images.set(key, image);
    }
    image.users++;
    this.idle.delete(image);
    return image;
  }

  release(image: TextImage): void {
    if (--image.users > 0) return;
    if (this.outdated.delete(image)) this.pages.free(image);
    if (this.images.get(image.key) !== image) return;
    this.idle.add(image);
    if (this.idle.size <= MOST_IDLE) return;
    const [oldest] = this.idle;
    this.idle.delete(oldest);
    this.images.delete(oldest.key);
    this.pages.free(oldest);
  }

  /** Texts with any of the letters have to be painted again after this. */
  outdate(letters: RegExp): void {
    for (const image of this.images.values()) {
      if (!letters.test(image.key)) continue;
      this.images.delete(image.key);
      if (this.idle.delete(image)) this.pages.free(image);
      else this.outdated.add(image);
    }
  }

  /** Every text has to be painted again after this. */
  forget(): void {
    this.outdated.clear();
    this.images.clear();
    this.idle.clear();
    this.pages.forget();
  }
}

export const textImages = new TextImages();

paintWith(Text, (text, view) => {
  const block = text.lines;
  const { outline, shadow, corners } = text;
  const area = inkArea(text, block, Math.max(outline?.width ?? 0, 0) + (shadow ? shadow.blur * 2 : 0));
  if (area.width <= 0 || area.height <= 0) {
    view.take(0);
    return;
  }
  // Plain letters are drawn in white and coloured as they are shown: a change of colour costs nothing.
  const isPlain = !outline && !shadow && block.lines.every((line) => line.pieces.every(({ span }) => isWhite(span)));
  const color = isPlain || corners ? WHITE : { ...text.tint, a: 255 };
  const ink: TextInk = { color, outline, shadow, scale: textImages.scale };
  const parts = partsOf(area, ink.scale);
  const images = parts.map((part) => textImages.take(keyOf(block, part, ink), block, part, ink));
  view.release?.();
  view.release = () => {
    for (const image of images) textImages.release(image);
  };
  view.tintWith(isPlain && !corners ? text.tint : { ...WHITE, a: text.tint.a });

  const pixel = 1 / ink.scale;
  const left = text.node.transform!.rect.x + area.x + pixel;
  const pictures = picturesIn(block);
  const patches = view.take(images.length + pictures.length);
  pictures.forEach((picture, index) => {
    const x = text.node.transform!.rect.x + picture.x;
    const y = text.top - picture.y;
    patches[images.length + index].rectangle(picture.texture, x, y - picture.height, x + picture.width, y);
  });
  images.forEach(({ texture }, index) => {
    const top = text.top - parts[index].y - pixel;
    const right = left + texture.width * pixel;
    const bottom = top - texture.height * pixel;
    if (!corners) {
      patches[index].rectangle(texture, left, bottom, right, top, Ink.Sharp);
      return;
    }
    const { x0, y0, x2, y2 } = texture.uvs;
    patches[index].triangles(
      texture,
      new Float32Array([left, top, right, top, right, bottom, left, bottom]),
      new Float32Array([x0, y0, x2, y0, x2, y2, x0, y2]),
      { colors: channels([corners[2], corners[3], corners[1], corners[0]], text.tint), ink: Ink.Sharp },
    );
  });
});

/** From above; neighbours share two rows of pixels, as the outermost ones aren't shown. */
export function partsOf({ x, y, width, height }: InkArea, scale: number): InkArea[] {
  const step = (HIGHEST - 2) / scale;
  const count = Math.min(MOST_PARTS, Math.max(1, Math.ceil((height - 2 / scale) / step)));
  return Array.from({ length: count }, (_, i) => ({
    x,
    y: y + i * step,
    width: Math.min(width, WIDEST / scale),
    height: Math.min(height - i * step, HIGHEST / scale),
  }));
}

/** Where the block has pictures, from its upper left corner. */
function picturesIn({ lines }: TextBlock) {
  return lines.flatMap(({ pieces, top, height: lineHeight }) =>
    pieces.flatMap(({ x, span: { image } }) => {
      const texture = textureOf(image?.frame ?? null);
      if (!image || !texture) return [];
      const { width, height, align, offset } = image;
      const room = lineHeight - height;
      const y = top + (align === 'top' ? 0 : align === 'center' ? room / 2 : room) - offset;
      return [{ texture, x, y, width, height }];
    }),
  );
}

const isWhite = ({ style, image }: TextBlock['lines'][number]['pieces'][number]['span']): boolean =>
  !style.color && !style.outline && !image;

const channels = (colors: readonly (Color | undefined)[], instead: Color): Float32Array =>
  new Float32Array(colors.flatMap((color = instead) => [color.r / 255, color.g / 255, color.b / 255, 1]));

/** The part of the block with letters on it, with room for what surrounds them. */
function inkArea(text: Text, { lines, width, height }: TextBlock, border: number): InkArea {
  let left = Number.POSITIVE_INFINITY;
  let right = Number.NEGATIVE_INFINITY;
  let extra = OVERHANG + border;
  for (const line of lines) {
    for (const piece of line.pieces) {
      left = Math.min(left, piece.x);
      right = Math.max(right, piece.x + piece.width);
      const { size, outline } = piece.span.style;
      extra = Math.max(extra, OVERHANG + border + (outline?.width ?? 0) + Math.max(0, (size * 1.3 - line.height) / 2));
    }
  }
  const shadow = text.shadow;
  const aside = extra + Math.abs(shadow?.x ?? 0);
  const above = extra + Math.abs(shadow?.y ?? 0);
  const area = { x: left - aside, y: -above, width: right - left + 2 * aside, height: height + 2 * above };
  if (!text.isClipped || left > right) return area;
  const box = text.node.transform!;
  const head = text.top - (box.rect.y + box.height);
  return intersect(area, { x: 0, y: head, width: Math.max(width, box.width), height: box.height });
}

function intersect(a: InkArea, b: InkArea): InkArea {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  return {
    x,
    y,
    width: Math.min(a.x + a.width, b.x + b.width) - x,
    height: Math.min(a.y + a.height, b.y + b.height) - y,
  };
}

/** Two texts with the same key look the same. */
function keyOf({ lines }: TextBlock, area: InkArea, { color, outline, shadow, scale }: TextInk): string {
  let key = `${scale} ${toHex(color)} ${area.width.toFixed(1)} ${area.height.toFixed(1)} ${area.y.toFixed(1)}`;
  if (outline) key += ` o${toHex(outline.color)}${outline.width}`;
  if (shadow) key += ` s${toHex(shadow.color)}${shadow.x},${shadow.y},${shadow.blur}`;
  for (const line of lines) {
    for (const { span, text, x } of line.pieces) {
      const { size, bold, italic, underline, color, outline } = span.style;
      key += `\n${(x - area.x).toFixed(1)} ${line.top} ${line.height} ${size}${bold ? 'b' : ''}${italic ? 'i' : ''}`;
      if (underline) key += 'u';
      if (color) key += toHex(color);
      if (outline) key += ` o${toHex(outline.color)}${outline.width}`;
      key += ` ${text}`;
    }
  }
  return key;
}
