import { clamp } from 'es-toolkit';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.battle3d_bossRageChange]: [change: { rage: number; rageMax: number }];
  }
}

/** How far bars slide to the left behind their mask until they are empty. */
const BAR = 224;

export function slideBar(bar: Node, share: number): void {
  bar.x = BAR * (clamp(share, 0, 1) - 1);
}

/** The base of what follows a boss. It shows once the battle has opened; one that was taken up again is open already. */
export abstract class BossWidget extends Diza {
  /** The damage done in this battle, also before it was left. */
  protected get _initHurtNum(): number {
    return BattleInfoMgr.getCurPlayBattleInfo()?.damageShown ?? 0;
  }

  start(): void {
    const isOpen = BattleStateMgr.getBattleProcess() === BATTLE_PROCESS.backBattleing;
    this.node.opacity = isOpen ? 255 : 0;
    Invoke.Event.on(EventKeyEnum.battle3d_playStartSpine_end, this.onPlayStartSpineEnd, this);
    // The first wave of a fort has no opening of its own.
    Invoke.Event.on(EventKeyEnum.battle_set_round, this.onPlayStartSpineEnd, this);
  }

  private onPlayStartSpineEnd(): void {
    this.node.opacity = 255;
  }

  protected updateBossAnger(ratio: number): void {
    slideBar(this.$ui._bossAngerBar, ratio);
  }

  protected onEventBossRageChange({ rage, rageMax }: { rage: number; rageMax: number }): void {
    this.updateBossAnger(rage / rageMax);
  }
}
