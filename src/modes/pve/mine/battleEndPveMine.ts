import { component } from '@/engine';
import { pveMineCfgMgr } from '@/modes/pve/mine/pveMineCfgMgr';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndPveMine: battleEndPveMine;
  }
}

/** What the mine point that was won brings. */
@component('battleEndPveMine')
export class battleEndPveMine extends DizaView<{ floor: number }> {
  protected show({ floor }: { floor: number }): void {
    this.$ui._speed.$Label.string = `${pveMineCfgMgr.getPointResSpeedByLev(floor)}/h`;
  }
}
