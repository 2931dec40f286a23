import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { pveMineCfgMgr } from './pveMineCfgMgr';
import { pveMineHelper } from './pveMineHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndPveMine: battleEndPveMine;
  }
}

/** What the player’s point on the floor of the battle brings. After a guard or a mere plunder there may be none. */
@component('battleEndPveMine')
export class battleEndPveMine extends DizaView<{ floor: number }> {
  protected show({ floor }: { floor: number }): void {
    this.node.active = floor === pveMineHelper.getSelfMinePointFloor();
    this.$ui._speed.$Label.string = `${pveMineCfgMgr.getPointResSpeedByLev(floor)}/h`;
  }
}
