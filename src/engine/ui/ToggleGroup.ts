import { Component } from '../core/component';
import { component } from '../core/registry';

declare module '../core/node' {
  interface Node {
    readonly $ToggleGroup: ToggleGroup;
  }
}

/** Of the toggles below its node, at most one is checked. */
@component('ToggleGroup')
export class ToggleGroup extends Component {
  static readonly once = true;
  static readonly settings = ['allowNone'];

  /** Whether a touch may uncheck the checked one. Code may always leave all of them off. */
  allowNone = false;
}
