import { Component } from '../core/component';
import type { Node } from '../core/node';
import { component } from '../core/registry';
import { type NodeTouchEvent, TouchType } from '../input/event';
import { callNamed } from './handler';

declare module '../core/node' {
  interface Node {
    readonly $Slider: Slider;
  }
}

/** Told on the slider's node, with the slider, when a finger has moved it. */
export const SLIDE = 'slide';

/**
 * A knob that a finger moves along the node: `progress` runs from 0 to 1, left to right.
 *
 *     <node name="_slider" width={300} height={40}>
 *       <Slider handle={ref('knob')} />
 *       <node name="knob"><Sprite … /></node>
 *     </node>
 */
@component('Slider')
export class Slider extends Component {
  static readonly once = true;
  static readonly settings = ['handle', 'vertical', 'interactable', 'progress', 'onSlide'];

  interactable = true;
  /** Upwards instead of to the right. */
  vertical = false;
  /** The method to call with this slider when a finger moves it, on a component here or above. */
  onSlide = '';
  private share = 0;
  private knob: Node | null = null;

  get progress(): number {
    return this.share;
  }
  set progress(progress: number) {
    this.share = Number.isFinite(progress) ? Math.min(1, Math.max(0, progress)) : 0;
    this.show();
  }

  /** The knob, a child of the slider's node. */
  get handle(): Node | null {
    return this.knob;
  }
  set handle(node: Node | null) {
    this.knob?.off(TouchType.Start, this.grab, this);
    this.knob = node;
    // At both ends half of it lies outside the slider.
    node?.on(TouchType.Start, this.grab, this);
    this.show();
  }

  onEnable(): void {
    this.node.on(TouchType.Start, this.grab, this);
    this.node.on(TouchType.Move, this.follow, this);
    this.show();
  }

  onDisable(): void {
    this.node.off(TouchType.Start, this.grab, this);
    this.node.off(TouchType.Move, this.follow, this);
  }

  private grab(event: NodeTouchEvent): void {
    if (!this.interactable) return;
    event.touch.claim(this.node);
    this.follow(event);
  }

  private follow({ touch }: NodeTouchEvent): void {
    if (touch.owner !== this.node || !this.interactable) return;
    const point = this.node.toLocal(touch.location);
    const { x, y, width, height } = this.node.transform!.rect;
    const before = this.share;
    this.progress = this.vertical ? (point.y - y) / height : (point.x - x) / width;
    if (this.share === before) return;
    this.node.emit(SLIDE, this);
    callNamed(this.node, this.onSlide, this);
  }

  private show(): void {
    const box = this.node?.transform?.rect;
    if (!this.knob || !box) return;
    if (this.vertical) this.knob.y = box.y + box.height * this.share;
    else this.knob.x = box.x + box.width * this.share;
  }
}
