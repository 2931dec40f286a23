import { component } from '../core/registry';
import { Text } from './Text';
import { layOut, type TextBlock } from './text/block';

declare module '../core/node' {
  interface Node {
    readonly $Label: Label;
  }
}

/**
 * What happens when the text and its node differ in size: `none` gives the node the text's size, `clamp` cuts the text
 * off, `shrink` makes the letters smaller, `resizeHeight` wraps the text and gives the node its height.
 */
export type Overflow = 'none' | 'clamp' | 'shrink' | 'resizeHeight';

const SMALLEST_FONT = 4;
const READABLE_FONT = 10;

/**
 * A text in one style.
 *
 *     <node name="_name" x={20} anchorX={0}>
 *       <Label string="Aurora" fontSize={24} color={hex('#ffd27a')} />
 *     </node>
 *
 * Its size is right in the same call that sets the text. `LabelOutline` and `LabelShadow` beside it adorn it.
 */
@component('Label')
export class Label extends Text {
  static readonly settings: readonly string[] = [...Text.settings, 'string', 'bold', 'overflow', 'wrap'];

  private text = '';
  private heavy = false;
  private mode: Overflow = 'none';
  private breaks = true;
  private usedWidth = 0;
  private usedHeight = 0;

  get string(): string {
    return this.text;
  }
  set string(text: string) {
    const next = `${text ?? ''}`;
    if (next === this.text) return;
    this.text = next;
    this.outdate();
  }

  get bold(): boolean {
    return this.heavy;
  }
  set bold(on: boolean) {
    if (on === this.heavy) return;
    this.heavy = on;
    this.outdate();
  }

  get overflow(): Overflow {
    return this.mode;
  }
  set overflow(mode: Overflow) {
    if (mode === this.mode) return;
    this.mode = mode;
    this.outdate();
  }

  /** Whether lines break at the node's width where they may; always with `resizeHeight`. */
  get wrap(): boolean {
    return this.breaks;
  }
  set wrap(on: boolean) {
    if (on === this.breaks) return;
    this.breaks = on;
    this.outdate();
  }

  get isClipped(): boolean {
    return this.mode === 'clamp';
  }

  resized(): void {
    if (this.mode === 'none') return;
    const { width, height } = this.node.transform!;
    const same = width === this.usedWidth && (height === this.usedHeight || this.mode !== 'shrink');
    if (!same) this.outdate();
  }

  protected divide(): TextBlock {
    const box = this.node.transform!;
    if (this.mode === 'none') {
      const block = this.lay(this.fontSize);
      box.setSize(block.width, block.height);
      return block;
    }
    this.usedWidth = box.width;
    this.usedHeight = box.height;
    if (this.mode === 'shrink') return this.shrunk(box.width, box.height);
    const block = this.lay(this.fontSize, box.width);
    if (this.mode === 'resizeHeight') box.height = block.height;
    return block;
  }

  private lay(size: number, width?: number): TextBlock {
    return layOut([{ text: this.text, style: { size, bold: this.heavy } }], {
      lineHeight: (this.lineSpacing * size) / this.fontSize,
      align: this.horizontalAlign,
      width,
      wrap: this.breaks || this.mode === 'resizeHeight',
    });
  }

  /** The largest whole font size at which the text fits. */
  private shrunk(width: number, height: number): TextBlock {
    let best = this.lay(this.fontSize, width);
    // Words stay in one piece unless they would be too small to read.
    const mayCut = best.isCut && this.lay(READABLE_FONT, width).isCut;
    const fits = (block: TextBlock) =>
      (mayCut || !block.isCut) &&
      block.height <= height + 0.01 &&
      block.lines.every((line) => line.width <= width + 0.01);
    // One line in a low node is no reason to shrink: only a second line needs the room.
    if (fits(best) || (best.lines.length === 1 && best.lines[0].width <= width)) return best;
    let low = SMALLEST_FONT;
    let high = Math.ceil(this.fontSize) - 1;
    best = this.lay(low, width);
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      const block = this.lay(middle, width);
      if (fits(block)) {
        low = middle;
        best = block;
      } else {
        high = middle - 1;
      }
    }
    return best;
  }
}
