import type { SpriteFrame } from '../assets/SpriteFrame';
import { component } from '../core/registry';
import type { Vec2, Vec3 } from '../core/values';
import { type NodeTouchEvent, TouchType } from '../input/event';
import { Text } from './Text';
import { layOut, type Span, type TextBlock, type TextLink } from './text/block';
import { readMarkup } from './text/markup';

declare module '../core/node' {
  interface Node {
    readonly $RichText: RichText;
  }
}

/**
 * A text with tags for colours, sizes, pictures and links.
 *
 *     label.string = 'Costs <img src="coin" width=30 height=30/> <color=#ffd27a><b>50</b></color>';
 *
 * The node takes the text's size. A click on a part with `click="name" param="…"` calls the method `name(event, param)`
 * of a component on the same node.
 */
@component('RichText')
export class RichText extends Text {
  static readonly settings: readonly string[] = [...Text.settings, 'maxWidth', 'string'];

  private markup = '';
  private widest = 0;
  private readonly frames = new Map<string, SpriteFrame>();
  private hasLinks = false;

  get string(): string {
    return this.markup;
  }
  set string(markup: string) {
    const next = `${markup ?? ''}`;
    if (next === this.markup) return;
    this.markup = next;
    this.outdate();
  }

  /** Where lines break; 0: nowhere. */
  get maxWidth(): number {
    return this.widest;
  }
  set maxWidth(width: number) {
    if (width === this.widest) return;
    this.widest = width;
    this.outdate();
  }

  /** Pictures by the name that `src` gives them; more may come while the text is shown. */
  get images(): ReadonlyMap<string, SpriteFrame> {
    return this.frames;
  }

  addImage(name: string, frame: SpriteFrame): void {
    this.frames.set(name, frame);
    this.outdate();
  }

  /** The link at a world point. */
  linkAt(worldPoint: Vec2 | Vec3): TextLink | null {
    const point = this.node.toLocal(worldPoint);
    const x = point.x - this.node.transform!.rect.x;
    const y = this.top - point.y;
    const line = this.lines.lines.find((one) => y >= one.top && y < one.top + one.height);
    return line?.pieces.find((piece) => x >= piece.x && x < piece.x + piece.width)?.span.link ?? null;
  }

  protected divide(): TextBlock {
    const spans = readMarkup(this.markup, { size: this.fontSize }, this.frames).map((span) => this.inkedSpan(span));
    const block = layOut(spans, {
      lineHeight: this.lineSpacing,
      align: this.horizontalAlign,
      width: this.widest || undefined,
      wrap: true,
    });
    this.node.transform!.setSize(block.width, block.height);
    this.listen(spans.some((span) => span.link));
    return block;
  }

  private inkedSpan(span: Span): Span {
    const { style } = span;
    return style.color ? { ...span, style: { ...style, color: this.inked(style.color) } } : span;
  }

  /** Only a text with links takes touches from what lies beneath. */
  private listen(on: boolean): void {
    if (on === this.hasLinks) return;
    this.hasLinks = on;
    if (on) this.node.on(TouchType.End, this.follow, this);
    else this.node.off(TouchType.End, this.follow, this);
  }

  private follow(event: NodeTouchEvent): void {
    const link = this.linkAt(event.touch.location);
    if (!link) return;
    for (const part of this.node.components) {
      const handler = (part as unknown as Record<string, unknown>)[link.handler];
      if (typeof handler === 'function') handler.call(part, event, link.param);
    }
  }
}
