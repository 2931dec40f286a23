import { BATTLE_SCENE, SLOTS } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import { enemyLineUp } from '../enemyLineUp';
import { formationPosHelper } from '../formationPosHelper';
import './embattleEnemyFormationItem';

const SLIDE_DELAY = 0.05;
const SLIDE_SECONDS = 0.2;

/** A slot of the enemy's side. */
export interface EnemySlot {
  pos: number;
  info: EmbattleHeroInfo | null;
}

/** What all slots share; no `posList` when nobody knows the enemy. */
export interface EnemyFormation {
  posList?: readonly number[];
  sceneId?: BATTLE_SCENE;
}

/** Whom the queue being edited will meet, small beside the field, and how strong the stage wants it to be. */
@component('embattleEnemyFormation')
export class embattleEnemyFormation extends Diza {
  start(): void {
    const enemy = enemyLineUp(CurEmbattleMgr.getCurEmbattleQueueId());
    const slots: EnemySlot[] = SLOTS.map((pos) => ({ pos, info: enemy?.units.get(pos) ?? null }));
    const shared: EnemyFormation = {
      posList: enemy ? formationPosHelper.getFormationPosList(enemy.formationId) : undefined,
      sceneId: CurEmbattleMgr.getServerBattleSceneId(),
    };
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(slots, shared);
    $ScrollViewE.refreshScrollview();
    this.showPower();
    this.scheduleOnce(() => tween(this.$ui._ui).to(SLIDE_SECONDS, { y: 0 }).start(), SLIDE_DELAY);
  }

  private showPower(): void {
    const power = recommendedPower();
    this.$ui._imgBgZL.active = Boolean(power);
    if (power) this.$ui._labCombat.$Label.string = String(power);
  }
}

/** Nothing for scenes and stages that recommend none. */
function recommendedPower(): number | null {
  const { battleScene, mainSceneParam, pveSceneParam } = CurEmbattleMgr.getCurEmbattleParam();
  const { Config } = Invoke;
  if (battleScene === BATTLE_SCENE.MAIN) {
    return Config.getRowAttr('principal_chapter', 'id', mainSceneParam?.threadId, 'fighting_power', true, true);
  }
  if (battleScene === BATTLE_SCENE.SNOWSECRET) {
    return Config.getRowAttr('fb_secret_lev', 'floor_id', pveSceneParam?.pveFloor, 'fighting_power', true, true);
  }
  return null;
}
