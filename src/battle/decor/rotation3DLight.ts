import { Component, component, vec3 } from '@/engine';
import { tween } from '@/engine/tween';

const LOW = vec3(33, 0, 0);
const HIGH = vec3(64, 0, 0);

/** Decoration: a light that swings up and down. */
@component('rotation3DLight')
export class rotation3DLight extends Component {
  onLoad(): void {
    this.node.rotation = LOW;
    tween(this.node).to(3, { rotation: HIGH }).to(3, { rotation: LOW }).forever().start();
  }
}
