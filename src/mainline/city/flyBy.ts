import { Component, component, view } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';

const LOWEST = 60;
const HIGHEST = 270;
const PAUSE = 9;
/** Layout units in a second for every unit of its width: what is far away is small and slow. */
const SPEED = 1.6;

/** Crosses the sky now and then, either way. */
@component('flyBy')
export class flyBy extends Component {
  onEnable(): void {
    this.cross();
  }

  onDisable(): void {
    stopTweens(this.node);
  }

  private readonly cross = (): void => {
    const { node } = this;
    const way = Math.random() < 0.5 ? -1 : 1;
    const edge = view.width / 2 + node.width;
    node.setPosition(-way * edge, LOWEST + Math.random() * (HIGHEST - LOWEST));
    node.scaleX = way;
    tween(node)
      .delay(Math.random() * PAUSE)
      .to((2 * edge) / (node.width * SPEED), { x: way * edge })
      .call(this.cross)
      .start();
  };
}
