import { Component, component, vec3 } from '@/engine';
import { tween } from '@/engine/tween';

/** Decoration: turns its node about the vertical, once in ten seconds. */
@component('rotation3DNode')
export class rotation3DNode extends Component {
  bAutoRotation = false;

  onLoad(): void {
    if (!this.bAutoRotation) return;
    this.node.rotation = vec3();
    tween(this.node).by(10, { rotationY: 360 }).forever().start();
  }
}
