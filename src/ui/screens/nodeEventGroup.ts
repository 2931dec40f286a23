import { Component, component, type Node, type NodeTouchEvent, TouchType } from '@/engine';

/** Passes the touches of its node on to another one as well, such as from a caption to its button. */
@component('nodeEventGroup')
export class nodeEventGroup extends Component {
  static readonly once = true;
  static readonly settings = ['other'];

  other: Node | null = null;

  start(): void {
    for (const type of [TouchType.Start, TouchType.Cancel, TouchType.End]) this.node.on(type, this.passOn, this);
  }

  private passOn(event: NodeTouchEvent): void {
    if (this.other?.isValid) this.other.dispatch(event);
  }
}
