import { Component } from '../core/component';
import { component } from '../core/registry';
import { makeTouchEvent, type NodeTouchEvent, TouchCapture, TouchType } from '../input/event';

declare module '../core/node' {
  interface Node {
    readonly $Button: Button;
  }
}

/**
 * Makes a node something to press. What a tap does is up to the node's touch listeners;
 * while the button isn't `interactable`, it swallows touches and none of them is called.
 */
@component('Button')
export class Button extends Component {
  static readonly once = true;
  static readonly settings = ['interactable'];

  interactable = true;
  /** Listeners know of a touch whose end they must hear. */
  private pressed = false;

  onEnable(): void {
    for (const type of Object.values(TouchCapture)) this.node.on(type, this.guard, this);
  }

  onDisable(): void {
    for (const type of Object.values(TouchCapture)) this.node.off(type, this.guard, this);
  }

  private guard(event: NodeTouchEvent): void {
    if (event.type === TouchType.Start) this.pressed = this.interactable;
    if (this.interactable || (this.pressed && event.type === TouchType.Cancel)) return;
    event.stop();
    if (this.pressed && event.type === TouchType.End) this.giveBack(event);
  }

  /** Switched off under the finger: the release is no tap, but the press must end. */
  private giveBack(event: NodeTouchEvent): void {
    const cancel = makeTouchEvent(TouchType.Cancel, event.touches, false);
    cancel.touch = event.touch;
    this.node.dispatch(cancel);
    this.pressed = false;
  }
}
