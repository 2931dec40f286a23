import { type Color, toHex } from '../core/values';
import type { Outline, Piece, Shadow, TextBlock, TextStyle } from '../ui/text/block';
import { provideRuler } from '../ui/text/ruler';

const FAMILIES = '"Noto Sans SC Variable", "Noto Sans SC", "PingFang SC", "Microsoft YaHei", sans-serif';
/** From the middle of the letters down to their base line, for font size 1. */
const BASELINE = 0.38;
const RULER_SIZE = 100;

export const fontOf = ({ size, bold, italic }: TextStyle): string =>
  `${italic ? 'italic ' : ''}${bold ? 700 : 400} ${size}px ${FAMILIES}`;

/** How a text is drawn, apart from its letters. */
export interface TextInk {
  /** For letters without a colour of their own. */
  readonly color: Color;
  readonly outline: Outline | null;
  readonly shadow: Shadow | null;
  /** Pixels for one unit of the layout. */
  readonly scale: number;
}

/** The part of a block that has something on it, in layout units from its upper left corner. */
export interface InkArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Draws texts; the canvas is used again for each of them. */
export class TextCanvas {
  readonly canvas = document.createElement('canvas');
  private readonly context = this.canvas.getContext('2d')!;

  draw(block: TextBlock, area: InkArea, ink: TextInk): void {
    const { canvas, context } = this;
    const { scale } = ink;
    const width = Math.ceil(area.width * scale);
    const height = Math.ceil(area.height * scale);
    if (canvas.width < width || canvas.height < height) {
      canvas.width = Math.max(canvas.width, width);
      canvas.height = Math.max(canvas.height, height);
    }
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, width + 1, height + 1);
    context.setTransform(scale, 0, 0, scale, -area.x * scale, -area.y * scale);
    context.textBaseline = 'alphabetic';
    context.lineJoin = 'round';
    for (const { pieces, top, height } of block.lines) {
      // Of a long text, each part is drawn by itself.
      if (top > area.y + area.height + height || top + 2 * height < area.y) continue;
      const largest = pieces.reduce((size, { span }) => (span.image ? size : Math.max(size, span.style.size)), 0);
      const middle = top + height / 2 + largest * BASELINE;
      // Letters that stand between two rows of pixels are blurred.
      const baseline = Math.round((middle - area.y) * scale) / scale + area.y;
      for (const piece of pieces) {
        if (!piece.span.image) this.drawPiece(piece, baseline, ink);
      }
    }
  }

  private drawPiece({ text, x, width, span: { style } }: Piece, y: number, ink: TextInk): void {
    const { context } = this;
    const { color, shadow, scale } = ink;
    const outline = style.outline ?? ink.outline;
    context.font = fontOf(style);
    context.fillStyle = toHex(style.color ?? color);
    if (shadow) {
      context.shadowColor = toHex(shadow.color);
      context.shadowOffsetX = shadow.x * scale;
      context.shadowOffsetY = -shadow.y * scale;
      context.shadowBlur = shadow.blur * scale;
    }
    if (outline) {
      context.strokeStyle = toHex(outline.color);
      context.lineWidth = outline.width * 2;
      context.strokeText(text, x, y);
      // The outline has cast the shadow already.
      context.shadowColor = 'transparent';
    }
    context.fillText(text, x, y);
    if (style.underline) context.fillRect(x, y + style.size * 0.12, width, Math.max(1, style.size / 16));
    context.shadowColor = 'transparent';
  }
}

/** Measures with the page's own fonts. */
export function measureOnCanvas(): void {
  const context = document.createElement('canvas').getContext('2d')!;
  let isBold: boolean | null = null;
  provideRuler({
    width(text, bold) {
      if (bold !== isBold) context.font = fontOf({ size: RULER_SIZE, bold });
      isBold = bold;
      return context.measureText(text).width / RULER_SIZE;
    },
  });
}
