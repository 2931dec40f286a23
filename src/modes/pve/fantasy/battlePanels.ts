import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { Diza } from '@/ui/screens/Diza';
import { showBuffs, showHpLeft } from './bossView';
import { pveFantasyHelper as fantasy } from './pveFantasyHelper';

/** Beside the line-up: the buffs of the boss that is to be fought. */
@component('pveFantasyEmbattleBuff')
export class pveFantasyEmbattleBuff extends Diza {
  start(): void {
    const { fantasyInfo } = CurEmbattleMgr.getCurEmbattleParam();
    if (fantasyInfo) showBuffs(this.$ui, fantasyInfo);
  }
}

/** The same during the battle, behind a button. */
@component('pveFantasyBattleBuff')
export class pveFantasyBattleBuff extends Diza {
  start(): void {
    this.$ui._buffs.active = false;
    const { fantasyInfo } = parseMapId(BattleInfoMgr.getCurBattleSceneMapId()) ?? {};
    if (fantasyInfo) showBuffs(this.$ui, fantasyInfo);
  }

  _onBtnFantasyBuffTouchEnd(): void {
    this.$ui._buffs.active = !this.$ui._buffs.active;
  }
}

/** After a lost battle: what is left of the boss. */
@component('pveFantasyEndLose')
export class pveFantasyEndLose extends Diza {
  start(): void {
    showHpLeft(this.$ui, fantasy.getCurBossLastHpPercent());
  }
}
