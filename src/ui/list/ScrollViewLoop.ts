import {
  type Button,
  Component,
  component,
  DRAG_DISTANCE,
  type Node,
  NodeEvent,
  type NodeTouchEvent,
  TouchType,
} from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { callNamed } from '@/engine/ui/handler';

/** What `LOOP_SCROLL` tells of. */
export enum EventType {
  SCROLL_START = 0,
  SCROLL_ING = 1,
  SCROLL_END = 2,
}

/** Told on the carousel's node, with an `EventType` and the carousel. */
export const LOOP_SCROLL = 'loop-scroll';

/**
 * A carousel: the children of `content` stand side by side and one of them comes to rest in the middle. A drag, a tap
 * on an item at the side or the two buttons choose another.
 *
 *     <node name="_pages" width={800} height={300}>
 *       <ScrollViewLoop content={ref('pages')} deltaX={260} centerScale={1} minScale={0.7} selectEvents={['onPage']} />
 *       <node name="pages">…</node>
 *     </node>
 */
@component('ScrollViewLoop')
export class ScrollViewLoop extends Component {
  static readonly EventType = EventType;

  isScrollDrag = true;
  content: Node | null = null;
  /** After the last item comes the first one again. */
  circlePage = true;
  /** For carousels with ends. */
  leftBtn: Button | null = null;
  rightBtn: Button | null = null;
  /** From one item to the next. */
  deltaX = 100;
  centerScale = 1;
  /** The scale at the edges of the node. */
  minScale = 1;
  /** Units per second of a movement by itself. */
  scrollSpeed = 300;
  /** Methods to call with the item and its index once another one is chosen, on components here or above. */
  selectEvents: readonly string[] = [];

  private chosen = 0;
  private at = 0;
  private isDragged = false;
  private isMoving = false;

  get index(): number {
    return this.chosen;
  }

  /** The index in the middle; between two items while it moves. */
  get place(): number {
    return this.at;
  }
  set place(place: number) {
    this.at = place;
    this.layOut();
    this.tell(EventType.SCROLL_ING);
  }

  start(): void {
    this.layOut();
    this.showEnds();
  }

  onEnable(): void {
    this.node.on(TouchType.Move, this.drag, this);
    this.node.on(TouchType.End, this.release, this);
    this.node.on(TouchType.Cancel, this.release, this);
    this.leftBtn?.node.on(TouchType.End, this.back, this);
    this.rightBtn?.node.on(TouchType.End, this.forward, this);
    this.content?.on(NodeEvent.ChildAdded, this.layOut, this);
    this.content?.on(NodeEvent.ChildRemoved, this.layOut, this);
  }

  onDisable(): void {
    for (const node of [this.node, this.leftBtn?.node, this.rightBtn?.node, this.content]) node?.targetOff(this);
    this.isDragged = false;
    if (this.isMoving) this.arrive(Math.round(this.at));
  }

  /** Moves an item to the middle, the shorter way round. */
  scrollTo(index: number): void {
    const count = this.items.length;
    if (count === 0) return;
    const way = this.circlePage ? this.shortest(index - this.at) : Math.max(0, Math.min(count - 1, index)) - this.at;
    const target = Math.round(this.at + way);
    this.begin();
    tween<{ place: number }>(this)
      .to((Math.abs(way) * this.deltaX) / this.scrollSpeed, { place: target }, 'sineOut')
      .call(() => this.arrive(target))
      .start();
  }

  private get items(): readonly Node[] {
    return this.content?.children ?? [];
  }

  private back(): void {
    this.scrollTo(this.chosen - 1);
  }

  private forward(): void {
    this.scrollTo(this.chosen + 1);
  }

  private drag({ touch }: NodeTouchEvent): void {
    if (!this.isScrollDrag || this.items.length === 0) return;
    if (!this.isDragged) {
      if (touch.distance <= DRAG_DISTANCE || touch.owner) return;
      this.isDragged = true;
      touch.claim(this.node);
      this.begin();
    }
    const way = this.node.toLocal(touch.location).x - this.node.toLocal(touch.previous).x;
    const place = this.at - way / this.deltaX;
    this.place = this.circlePage ? place : Math.max(-0.5, Math.min(this.items.length - 0.5, place));
  }

  private release({ type, touch }: NodeTouchEvent): void {
    if (this.isDragged) {
      this.isDragged = false;
      this.scrollTo(Math.round(this.at));
    } else if (type === TouchType.End) {
      const tapped = this.items.findIndex((item) => item.transform?.contains(touch.location));
      if (tapped >= 0 && tapped !== this.chosen) this.scrollTo(tapped);
    }
  }

  private begin(): void {
    stopTweens(this);
    if (!this.isMoving) this.tell(EventType.SCROLL_START);
    this.isMoving = true;
  }

  private arrive(place: number): void {
    stopTweens(this);
    const count = this.items.length;
    this.at = count > 0 ? ((place % count) + count) % count : 0;
    this.layOut();
    this.isMoving = false;
    const before = this.chosen;
    this.chosen = this.at;
    this.showEnds();
    this.tell(EventType.SCROLL_END);
    if (this.chosen === before) return;
    for (const method of this.selectEvents) callNamed(this.node, method, this.items[this.chosen], this.chosen);
  }

  private layOut(): void {
    const edge = Math.max(1, this.node.width / 2 / this.deltaX);
    for (const [index, item] of this.items.entries()) {
      const away = this.circlePage ? this.shortest(index - this.at) : index - this.at;
      item.x = away * this.deltaX;
      const scale = this.centerScale + (this.minScale - this.centerScale) * Math.min(1, Math.abs(away) / edge);
      item.setScale(scale, scale, scale);
    }
  }

  /** The shorter of the two ways round. */
  private shortest(way: number): number {
    const count = this.items.length;
    return way - count * Math.round(way / count);
  }

  private showEnds(): void {
    if (this.circlePage) return;
    if (this.leftBtn) this.leftBtn.interactable = this.chosen > 0;
    if (this.rightBtn) this.rightBtn.interactable = this.chosen < this.items.length - 1;
  }

  private tell(type: EventType): void {
    this.node.emit(LOOP_SCROLL, type, this);
  }
}
