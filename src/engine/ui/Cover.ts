import { Component } from '../core/component';
import { engine } from '../core/engine';
import { component } from '../core/registry';
import { view } from '../core/view';

/**
 * Enlarges a picture in the middle of the window until it fills it, whatever its shape.
 *
 *     <Image path="public/img/bg/hangar" width={1560} height={720}><Cover /></Image>
 */
@component('Cover')
export class Cover extends Component {
  static readonly once = true;

  onEnable(): void {
    this.fit();
    engine.events.on('resized', this.fit, this);
  }

  onDisable(): void {
    engine.events.removeAll(this);
  }

  private fit(): void {
    const { width, height } = this.node.transform!;
    const scale = Math.max(1, view.width / width, view.height / height);
    this.node.setScale(scale, scale, 1);
  }
}
