import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';

const FADE = 0.4;

/** Darkens the screen while the map beneath it changes. */
@component('mapTransition')
export class mapTransition extends DizaView<() => void> {
  /** Calls back when nothing can be seen, and then lifts the curtain. */
  protected show(changed: () => void): void {
    this.node.opacity = 0;
    tween(this.node)
      .to(FADE, { opacity: 255 })
      .call(changed)
      .to(FADE, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }
}
