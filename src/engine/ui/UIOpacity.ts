import { Change } from '../core/changes';
import { Component } from '../core/component';
import type { Node } from '../core/node';
import { component } from '../core/registry';

declare module '../core/node' {
  interface Node {
    readonly $UIOpacity: UIOpacity;
  }
}

/** Fades a node with everything below it; 0 to 255. */
@component('UIOpacity')
export class UIOpacity extends Component {
  static readonly once = true;
  static readonly settings = ['opacity'];

  private value = 255;

  attached(): void {
    this.node.fade = this;
  }

  get opacity(): number {
    return this.value;
  }
  set opacity(opacity: number) {
    if (opacity === this.value) return;
    this.value = opacity;
    this.node.mark(Change.Opacity);
  }
}

/** From 0 to 1, with that of all that the node lies in. */
export function shownOpacity(node: Node): number {
  let opacity = 1;
  for (let step: Node | null = node; step; step = step.parent)
    if (step.fade?.enabled) opacity *= step.fade.opacity / 255;
  return opacity;
}
