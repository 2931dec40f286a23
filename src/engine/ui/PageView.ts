import { type Node, NodeEvent } from '../core/node';
import { component } from '../core/registry';
import type { Vec2 } from '../core/values';
import { ScrollView } from './ScrollView';

declare module '../core/node' {
  interface Node {
    readonly $PageView: PageView;
  }
}

/** Told on the page view's node, with the page view, when a finger has turned to another page. */
export const PAGE_TURNING = 'page-turning';
/** Told there whenever the number of pages or the current one has changed, by whatever cause. */
export const PAGES_CHANGED = 'pages-changed';

const TURN_TIME = 0.3;
/** A faster release turns the page, however short the drag was. */
const FLICK_SPEED = 400;

/**
 * Shows the children of `content` one at a time, side by side; a swipe turns to the next.
 * It lays them out itself and needs the same nodes as a `ScrollView`.
 */
@component('PageView')
export class PageView extends ScrollView {
  static override readonly settings = [...ScrollView.settings, 'turnDistance'];

  horizontal = true;
  /** How far a slow drag has to go to turn the page; without it half a page. */
  turnDistance = 0;
  private index = 0;
  private laidOut: Node | null = null;

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  get pageCount(): number {
    return this.pages.length;
  }

  addPage(page: Node): void {
    this.content?.addChild(page);
  }

  removePage(page: Node): void {
    if (page.parent === this.content) page.destroy();
  }

  get pageIndex(): number {
    return this.index;
  }
  /** Shows the page at once; see `turnTo`. */
  set pageIndex(index: number) {
    this.turnTo(index, 0);
  }

  turnTo(index: number, seconds = TURN_TIME): void {
    this.setIndex(index);
    if (this.laidOut) this.scrollToOffset(this.offsetOf(this.index), seconds);
  }

  onLoad(): void {
    this.laidOut = this.content;
    this.content?.on(NodeEvent.ChildAdded, this.layOut, this);
    this.content?.on(NodeEvent.ChildRemoved, this.layOut, this);
    this.view?.on(NodeEvent.SizeChanged, this.layOut, this);
    this.layOut();
  }

  protected letGo(speed: Vec2): void {
    const before = this.index;
    const width = this.pageWidth;
    const dragged = this.scrollOffset.x - before * width;
    // A flick back to where the finger began turns nothing.
    const isTurned =
      Math.abs(speed.x) < FLICK_SPEED
        ? Math.abs(dragged) >= (this.turnDistance || width / 2)
        : speed.x < 0 === dragged > 0;
    if (isTurned) this.setIndex(before + Math.sign(dragged));
    this.moveTo({ x: this.content!.x + this.scrollOffset.x - this.index * width, y: this.content!.y }, TURN_TIME);
    if (this.index !== before) this.tell(PAGE_TURNING);
  }

  private get pageWidth(): number {
    return this.view!.width;
  }

  private offsetOf(index: number): Vec2 {
    return { x: index * this.pageWidth, y: 0 };
  }

  private setIndex(index: number): void {
    const next = Math.max(0, Math.min(index, this.pageCount - 1));
    if (next === this.index) return;
    this.index = next;
    this.tell(PAGES_CHANGED);
  }

  private layOut(): void {
    const { content } = this;
    if (!content) return;
    const width = this.pageWidth;
    content.width = width * this.pageCount;
    const left = -content.anchorX * content.width;
    this.pages.forEach((page, i) => {
      page.x = left + width * (i + 0.5) + (page.anchorX - 0.5) * page.width;
    });
    this.index = Math.max(0, Math.min(this.index, this.pageCount - 1));
    this.scrollToOffset(this.offsetOf(this.index));
    this.tell(PAGES_CHANGED);
  }
}
