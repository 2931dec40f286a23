import { component } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleDamageTotal: battleDamageTotal;
  }
}

export interface DamageTotal {
  oldValue: number;
  newValue: number;
}

const SECONDS = 1.2;

/** The damage of the present hits together, for a moment after each of them. */
@component('battleDamageTotal')
export class battleDamageTotal extends DizaView<DamageTotal> {
  setChange(change: DamageTotal): void {
    this.setData(change);
    // Starting brings the first one; a hidden node doesn't start.
    this.node.active = true;
  }

  protected show({ newValue }: DamageTotal): void {
    this.node.active = true;
    this.$ui._labDamageTotal.$Label.string = String(newValue);
    stopTweens(this.node);
    tween(this.node).delay(SECONDS).set({ active: false }).start();
  }
}
