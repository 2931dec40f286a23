import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { starsOfLevel } from './levelStars';
import { pveConStarHelper } from './pveConStarHelper';
import './starConditions';

/** A battle for stars, and what it has met of their conditions. */
export interface StarEndData {
  battleScene: BATTLE_SCENE;
  chapterId: number;
  lev: number;
  dunMap?: readonly number[];
  /** It was fought to its end, so that its result counts. */
  end: boolean;
}

/** After a battle: which conditions it has met. */
@component('pveSTEndPrefab')
export class pveSTEndPrefab extends DizaView<StarEndData> {
  protected show({ battleScene, chapterId, lev, dunMap = [], end }: StarEndData): void {
    const met = dunMap.filter((id) => end || !pveConStarHelper.needsResult(id));
    this.$ui._currenStar.$starConditions.setData({ ids: starsOfLevel(battleScene, chapterId, lev), met });
  }
}
