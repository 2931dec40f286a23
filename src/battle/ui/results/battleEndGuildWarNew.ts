import type { BattleUserData } from '@/battle/BattleInfo';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { signed } from './points';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndGuildWarNew: battleEndGuildWarNew;
  }
}

interface GuildWarSettlement {
  userData1?: BattleUserData;
}

/** What a battle of the guild war has brought: points, or where there are none to win, morale; gone if it was nothing. */
@component('battleEndGuildWarNew')
export class battleEndGuildWarNew extends Diza {
  private settlementInfo: GuildWarSettlement | null = null;
  private bWin = false;

  setData(settlement: GuildWarSettlement, bWin: boolean): void {
    [this.settlementInfo, this.bWin] = [settlement, bWin];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { _rootIntegral, _rootMorale, _labIntegral, _labIntegralAdd, _buffAdd } = this.$ui;
    const user = this.settlementInfo?.userData1;
    const { integral = 0, modifyIntegral = 0 } = user ?? {};
    _rootIntegral.active = modifyIntegral !== 0;
    _rootMorale.active = user !== undefined && modifyIntegral === 0 && this.bWin;
    this.node.active = _rootIntegral.active || _rootMorale.active;
    _labIntegral.$Label.string = String(integral);
    _labIntegralAdd.$Label.string = signed(modifyIntegral);
    _buffAdd.$Label.string = '+1';
  }
}
