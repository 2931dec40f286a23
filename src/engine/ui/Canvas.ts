import { Component } from '../core/component';
import { engine } from '../core/engine';
import { component } from '../core/registry';
import { view } from '../core/view';
import { UITransform } from './UITransform';

/**
 * The root of a 2D layout: as large as what is visible of it. The layout's world has its origin at the lower left
 * corner of the window; the nodes of the canvas count from its centre.
 */
@component('Canvas')
export class Canvas extends Component {
  static readonly once = true;

  attached(): void {
    if (!this.node.transform) this.node.attach(UITransform);
    this.fit();
  }

  onEnable(): void {
    this.fit();
    engine.events.on('resized', this.fit, this);
  }

  onDisable(): void {
    engine.events.removeAll(this);
  }

  private fit(): void {
    this.node.transform?.setSize(view.width, view.height);
    this.node.setPosition(view.width / 2, view.height / 2, 0);
  }
}
