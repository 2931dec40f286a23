import { cloneNode, component, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $starsMaxPrefab: starsMaxPrefab;
  }
}

export interface StarCount {
  /** The stars reached. */
  star: number;
  /** The stars possible; without it only those that are reached show. */
  max?: number;
  bRedStar?: boolean;
  /** From this star on they are red and counted anew. */
  switchRedStar?: number;
}

const MOST = 10;
const COPY = 'copy';

/** A row of stars, reached ones and empty ones. The kit has it as `Stars`. */
@component('starsMaxPrefab')
export class starsMaxPrefab extends Diza {
  static readonly settings = ['star', 'max'];

  star = 1;
  max = 5;
  private bRedStar = false;
  private switchRedStar = 0;

  setData({ star, max = 0, bRedStar = false, switchRedStar = 0 }: StarCount): void {
    this.star = star;
    this.max = max;
    this.bRedStar = bRedStar;
    this.switchRedStar = switchRedStar;
    this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    if (!this.isStarted) return;
    const { _star0, _star1, _starRed, _layout0, _layout1 } = this.$ui;
    const isSecondRound = !this.bRedStar && this.switchRedStar > 0 && this.star >= this.switchRedStar;
    const filled = isSecondRound ? this.star - this.switchRedStar + 1 : this.star;
    for (const pattern of [_star0, _star1, _starRed]) pattern.active = false;
    fill(_layout0, _star0, this.max - filled);
    fill(_layout1, this.bRedStar || isSecondRound ? _starRed : _star1, filled);
    for (const node of [_layout0, _layout1, this.node]) node.$Layout?.arrange();
  }
}

/** Shows so many stars: the pattern and copies of it. */
function fill(row: Node, pattern: Node, wanted: number): void {
  const count = Math.max(0, Math.min(MOST, wanted));
  for (const child of [...row.children]) if (child.name === COPY) child.destroy();
  pattern.active = count > 0;
  for (let i = 1; i < count; i++) {
    const copy = cloneNode(pattern);
    copy.name = COPY;
    row.addChild(copy);
  }
}
