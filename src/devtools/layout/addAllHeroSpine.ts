/*
 * Switching `add` on puts one clone of _node into _layout for each different figure in the hero
 * table, scaled by its row; switching it off destroys them.
 */
import { uniqBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { Component, cloneNode, component, type Node } from '@/engine';

const FIGURES = '$bundleBattle/spine/heroSpine/';

/** Lays out every unit at the size of its model. */
@component('addAllHeroSpine')
export class addAllHeroSpine extends Component {
  static readonly settings = ['_layout', '_node', 'add'];

  _layout: Node | null = null;
  /** An entry; its child "_spine" is the figure. */
  _node: Node | null = null;
  private _add = false;

  get add(): boolean {
    return this._add;
  }
  set add(isFull: boolean) {
    this._add = isFull;
    if (isFull) this.fill();
    else this._layout?.destroyAllChildren();
  }

  private fill(): void {
    const { _layout, _node } = this;
    if (!_layout || !_node) return;
    // Units that share a figure get one entry, and the first such row decides its model_scale.
    for (const { spineBones, model_scale } of uniqBy(Invoke.Config.getRowInfos('hero'), (row) => row.spineBones)) {
      if (!spineBones) continue;
      const entry = cloneNode(_node);
      // The clone takes over the template's state, so it is shown explicitly in case the template
      // is hidden.
      entry.active = true;
      entry.y = 0;
      _layout.addChild(entry);
      const figure = entry.getChildByName('_spine')!;
      figure.setScale(model_scale, model_scale, model_scale);
      Invoke.Loader.loadSpineSkeleton(FIGURES + spineBones, figure.$Skeleton);
    }
  }
}
