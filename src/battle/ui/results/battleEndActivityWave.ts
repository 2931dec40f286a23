import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndActivityWave: battleEndActivityWave;
  }
}

/** The wave that was reached with assistance. */
@component('battleEndActivityWave')
export class battleEndActivityWave extends DizaView<{ wave: number }> {
  protected show({ wave = 0 }: { wave: number }): void {
    this.$ui._labWave.$Label.string = String(Math.floor(wave));
  }
}
