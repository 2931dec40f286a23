import { Component, component, type Node } from '@/engine';

/** Marks the node under which the places of units are tuned. It does nothing in the game. */
@component('battle3dHeroPosTool')
export class battle3dHeroPosTool extends Component {
  readonly heroPosMap = new Map<number, Node>();
  private _showLog = false;

  get showLog(): boolean {
    return this._showLog;
  }
  set showLog(on: boolean) {
    this._showLog = on;
  }
}
