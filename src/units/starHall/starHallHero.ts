import { component } from '@/engine';
import { FigureView } from '../cells/FigureView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $starHallHero: starHallHero;
  }
}

/** The figure of the unit that the star hall raises. */
@component('starHallHero')
export class starHallHero extends FigureView {
  setData(id: number): void {
    this.loadUnit({ id });
  }
}
