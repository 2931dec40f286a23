import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndActivityBoss: battleEndActivityBoss;
  }
}

/** The damage done to a boss. */
@component('battleEndActivityBoss')
export class battleEndActivityBoss extends DizaView<{ totalDamage: number }> {
  protected show({ totalDamage = 0 }: { totalDamage: number }): void {
    this.$ui._nowHurt.$Label.string = String(Math.floor(totalDamage));
  }
}
