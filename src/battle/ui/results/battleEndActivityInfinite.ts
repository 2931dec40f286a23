import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndActivityInfinite: battleEndActivityInfinite;
  }
}

/** The points reached in an endless challenge. */
@component('battleEndActivityInfinite')
export class battleEndActivityInfinite extends DizaView<{ point: number }> {
  protected show({ point = 0 }: { point: number }): void {
    this.$ui._nowHurt.$Label.string = String(Math.floor(point));
  }
}
