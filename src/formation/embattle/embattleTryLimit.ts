import { BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { rentHeroData } from '@/units/data/rentHeroData';
import { CurEmbattleMgr } from '../CurEmbattleMgr';

declare module '@/engine/core/node' {
  interface Node {
    readonly $embattleTryLimit: embattleTryLimit;
  }
}

/** How often a unit that is being tried has fought in the virtual drill, and how often it may. */
@component('embattleTryLimit')
export class embattleTryLimit extends Diza {
  private heroAliasId = '';

  setHeroAliasId(idAlias: string): void {
    this.heroAliasId = idAlias;
    if (this.isStarted) this.draw();
  }

  start(): void {
    this.draw();
  }

  private draw(): void {
    const { battleScene, pveSceneParam } = CurEmbattleMgr.getCurEmbattleParam();
    if (!this.heroAliasId || battleScene !== BATTLE_SCENE.PVE_VIR) return;
    const info = rentHeroData.getLimitBattleCountInfo(this.heroAliasId, battleScene, pveSceneParam?.pveSubType);
    if (info && info.limit > 0) this.$ui._labLimit.$i18nLabel.init('5_tryHero3', [info.limit, info.count, info.limit]);
  }
}
