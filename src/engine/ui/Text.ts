import { outdate, settle, settled } from '../core/arranging';
import { type Color, rgba } from '../core/values';
import type { LabelOutline } from './LabelOutline';
import type { LabelShadow } from './LabelShadow';
import type { HorizontalAlign, Outline, Shadow, TextBlock, VerticalAlign } from './text/block';
import { legible } from './text/legible';
import { UIRenderable } from './UIRenderable';

/** What labels and rich texts share: lines that are divided when they are first needed, and their place in the node. */
export abstract class Text extends UIRenderable {
  static readonly settings: readonly string[] = [
    ...UIRenderable.settings,
    'fontSize',
    'lineHeight',
    'horizontalAlign',
    'verticalAlign',
    'onDark',
  ];

  private block: TextBlock | null = null;
  private size = 20;
  private spacing = 0;
  private across: HorizontalAlign = 'left';
  private down: VerticalAlign = 'center';
  private gradient: readonly Color[] | null = null;
  private written = rgba();
  private isOnDark = false;

  attached(): void {
    super.attached();
    this.outdate();
  }

  get fontSize(): number {
    return this.size;
  }
  set fontSize(size: number) {
    if (size === this.size) return;
    this.size = size;
    this.outdate();
  }

  /** From one line to the next; 0: fitting to the font size. */
  get lineHeight(): number {
    return this.spacing;
  }
  set lineHeight(height: number) {
    if (height === this.spacing) return;
    this.spacing = height;
    this.outdate();
  }

  get horizontalAlign(): HorizontalAlign {
    return this.across;
  }
  set horizontalAlign(align: HorizontalAlign) {
    if (align === this.across) return;
    this.across = align;
    this.outdate();
  }

  get verticalAlign(): VerticalAlign {
    return this.down;
  }
  set verticalAlign(align: VerticalAlign) {
    if (align === this.down) return;
    this.down = align;
    this.changed();
  }

  get color(): Color {
    return { ...this.written };
  }
  set color(color: Color) {
    this.written = { ...color };
    super.color = this.inked(color);
  }

  /** Whether it stands on dark ground, where colours that were made for paper are drawn bright. */
  get onDark(): boolean {
    return this.isOnDark;
  }
  set onDark(on: boolean) {
    if (on === this.isOnDark) return;
    this.isOnDark = on;
    this.color = this.written;
    this.outdate();
  }

  /** What a colour is drawn as. */
  protected inked(color: Color): Color {
    return this.isOnDark ? legible(color) : color;
  }

  /** The divided text, for the renderer and for hit tests. */
  get lines(): TextBlock {
    settle(this);
    if (!this.block) this.arrange();
    return this.block!;
  }

  /** Where the lines' top edge lies in the node's space. */
  get top(): number {
    const { y, height } = this.node.transform!.rect;
    const room = height - this.lines.height;
    return y + height - (this.down === 'top' ? 0 : this.down === 'center' ? room / 2 : room);
  }

  get outline(): Outline | null {
    const part = this.node.getComponent<LabelOutline>('LabelOutline');
    return part?.enabled && part.width > 0 ? part : null;
  }

  get shadow(): Shadow | null {
    const part = this.node.getComponent<LabelShadow>('LabelShadow');
    return part?.enabled ? part : null;
  }

  /** Colours of the corners instead of one colour: lower left, lower right, upper left, upper right. */
  get corners(): readonly Color[] | null {
    return this.gradient;
  }
  set corners(colors: readonly Color[] | null) {
    this.gradient = colors;
    this.changed();
  }

  /** Lines that stand out of the node are cut off. */
  get isClipped(): boolean {
    return false;
  }

  /** Divides the text and measures it now. */
  arrange(): void {
    settled(this);
    this.block = this.divide();
    this.changed();
  }

  /** To be called when the text, its style or its room has changed. */
  outdate(): void {
    const { node } = this;
    if (!node) return;
    outdate(this);
    node.mark(0);
    // Their places may follow from the size that is not known yet.
    node.parent?.transform?.layout?.outdate();
    node.transform?.widget?.outdate();
  }

  /** What the text says, tags included. */
  abstract string: string;

  /** Divides the text and gives the node the size that follows from it. */
  protected abstract divide(): TextBlock;

  protected get lineSpacing(): number {
    return this.spacing || this.size * 1.25;
  }
}
