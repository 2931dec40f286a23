/*
 * Adds a podium to the combat ranking's panel: after the inherited drawing, each of the first
 * three places gets its entry and shows its points.
 */
import { combatRankPrefab } from '@/activities/general/combatRank/combatRankPrefab';
import { component } from '@/engine';
import { PodiumFigure } from '@/rankings/PodiumFigure';
import type { RankEntry } from '@/timed/activityRequests';

/** The ranking of the virtual drill, with its first three on a podium. */
@component('virtualRankPrefab')
export class virtualRankPrefab extends combatRankPrefab {
  protected showRanking(): void {
    super.showRanking();
    for (const place of [1, 2, 3]) {
      // Found by rank, not by position in the list; a place that nobody holds passes undefined to
      // its figure.
      const entry = this.rankList.find(({ rank }) => rank === place);
      this.$ui[`_place${place}`].getComponent(virtualRankItemPrefab)!.setData(entry, place, this.rankList);
    }
  }
}

@component('virtualRankItemPrefab')
export class virtualRankItemPrefab extends PodiumFigure<RankEntry> {
  protected showScore({ integral }: RankEntry): void {
    this.$ui._labLike.$i18nLabel.init('11_activity166', [integral]);
  }
}
