import { Component, component, hex } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $starsPrefab: starsPrefab;
  }
}

/** Five stars fill the row; the next five follow in the next colour. */
const ROUND = 5;
const COLORS = ['#ffc93c', '#ff6a5a', '#7fe8ff', '#c98bff'].map(hex);
const STAR = 24;

/** The stars of a unit. The kit has it as `Stars`. */
@component('starsPrefab')
export class starsPrefab extends Component {
  setStar(star: number): void {
    const { node } = this;
    node.active = star > 0;
    if (star <= 0) return;
    const round = Math.ceil(star / ROUND) - 1;
    node.width = STAR * (star - round * ROUND);
    node.$Sprite.color = COLORS[round] ?? COLORS.at(-1)!;
  }
}
