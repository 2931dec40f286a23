import { Component } from '../core/component';
import { component } from '../core/registry';
import { type NodeTouchEvent, TouchType } from '../input/event';

declare module '../core/node' {
  interface Node {
    readonly $BlockInput: BlockInput;
  }
}

/** Keeps every touch on its node from the nodes beneath and from those above it in the tree. */
@component('BlockInput')
export class BlockInput extends Component {
  static readonly once = true;

  onEnable(): void {
    for (const type of Object.values(TouchType)) this.node.on(type, this.swallow, this);
  }

  onDisable(): void {
    for (const type of Object.values(TouchType)) this.node.off(type, this.swallow, this);
  }

  private swallow(event: NodeTouchEvent): void {
    event.stop();
  }
}
