import { BATTLE_SCENE } from '@/core/BattleGNS';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';

/** Where the content stands when a bar below it tells how damaged the unit is. */
const LIFTED = 7.813;

/**
 * One of the three layers of a unit's cell. The list of units draws each layer of all cells before the next one, so
 * that what has the same pictures is drawn in one go.
 */
export abstract class HeroLayer extends DizaView<EmbattleHeroInfo> {
  static isDimensionWar(): boolean {
    return CurEmbattleMgr.getServerBattleSceneId() === BATTLE_SCENE.PVE_RIFT;
  }

  /** Destroyed in the dimension war. */
  protected get isDead(): boolean {
    return HeroLayer.isDimensionWar() && (this.data?.hpRate ?? 1) <= 0;
  }

  protected show({ c_isShow }: EmbattleHeroInfo): void {
    if (!HeroLayer.isDimensionWar()) return;
    this.$ui._nodeNormal.y = LIFTED;
    GrayTool.grayNode(this.node, this.isDead && !c_isShow);
  }
}
