import {
  Component,
  component,
  makeTouchEvent,
  type Node,
  type NodeTouchEvent,
  TouchCapture,
  TouchType,
} from '@/engine';
import { ScrollViewOut } from './ScrollViewOut';

declare module '@/engine/input/event' {
  interface NodeTouchEvent {
    /** Passed on by an inner list. */
    ScrollViewIn2Out?: boolean;
  }
}

/**
 * Lets the list around a list follow the finger too, when the drag goes across the inner list or has reached its end.
 * It stands beside the inner scroll view, a `ScrollViewOut` beside the outer one.
 */
@component('ScrollViewIn')
export class ScrollViewIn extends Component {
  static readonly once = true;

  /** How far the finger goes across the inner list before the outer one follows. */
  disStart = 10;
  nodeOut: Node | null = null;
  /** The outer list follows the present touch. */
  private eventToOut = false;
  /** The inner list may have left its end by the time that its first movement is seen here. */
  private beganAtEnd = false;

  start(): void {
    if (!this.node.$ScrollView) return;
    this.nodeOut = this.findOut();
    if (!this.nodeOut || this.isScrollHAndV()) return;
    const pass = this.isSameDirection() ? this.passAtEnd : this.passAcross;
    for (const type of [TouchCapture.Start, TouchCapture.Move, TouchCapture.End, TouchCapture.Cancel])
      this.node.on(type, pass, this);
  }

  findOut(): Node | null {
    for (let node = this.node.parent; node?.isValid; node = node.parent) {
      if (node.$ScrollView && node.getComponent(ScrollViewOut)) return node;
    }
    return null;
  }

  isScrollHAndV(): boolean {
    const { horizontal, vertical } = this.node.$ScrollView;
    return horizontal && vertical;
  }

  isSameDirection(): boolean {
    const { horizontal, vertical } = this.node.$ScrollView;
    const outer = this.nodeOut!.$ScrollView;
    return (horizontal && outer.horizontal) || (vertical && outer.vertical);
  }

  /** Sends the outer list a copy of the touch. */
  simulationEventTouch(event: NodeTouchEvent, type: TouchType): void {
    const copy = makeTouchEvent(type, event.touches, event.bubbles);
    copy.touch = event.touch;
    copy.ScrollViewIn2Out = true;
    this.nodeOut!.dispatch(copy);
  }

  private passAcross(event: NodeTouchEvent): void {
    this.pass(event, !this.eventToOut && event.touch.distance > this.disStart);
  }

  private passAtEnd(event: NodeTouchEvent): void {
    if (event.type === TouchType.Start) this.beganAtEnd = this.isAtEnd();
    this.pass(event, this.isAtEnd() || (this.beganAtEnd && !this.eventToOut));
  }

  private pass(event: NodeTouchEvent, begins: boolean): void {
    if (!this.nodeOut?.isValid) return;
    if (event.type === TouchType.Start) {
      this.eventToOut = false;
      return;
    }
    if (begins) {
      this.eventToOut = true;
      this.simulationEventTouch(event, TouchType.Start);
    }
    if (this.eventToOut) this.simulationEventTouch(event, event.type);
  }

  /** Content that fits its view is at its end anyway. */
  private isAtEnd(): boolean {
    const { horizontal, content, view } = this.node.$ScrollView;
    const inner = content!.transform!.rect;
    const outer = view!.transform!.rect;
    if (horizontal) {
      const left = content!.x + inner.x;
      return left >= outer.x || left + inner.width <= outer.x + outer.width;
    }
    const bottom = content!.y + inner.y;
    return bottom >= outer.y || bottom + inner.height <= outer.y + outer.height;
  }
}
