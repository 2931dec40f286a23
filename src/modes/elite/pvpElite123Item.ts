import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { PodiumFigure } from '@/rankings/PodiumFigure';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pvpEliteHelper } from './pvpEliteHelper';
import type { EliteRank123, EliteRankEntry } from './records';

/** One of the first three of a season, whom others may like. */
@component('pvpElite123Item')
export class pvpElite123Item extends PodiumFigure<EliteRankEntry, EliteRank123> {
  start(): void {
    this.node.opacity = 0;
    tween(this.node).to(0.5, { opacity: 255 }).start();
    super.start();
  }

  protected showScore({ click = 0 }: EliteRankEntry): void {
    this.$ui._labLike.$Label.string = `${click}`;
  }

  _onBtnLikeTouchEnd(): void {
    const { rankInfo, rankData } = this;
    if (!rankInfo || !rankData) return;
    const { todayClickNum = 0, clickNumLimit = 0 } = rankData;
    if (todayClickNum >= clickNumLimit) {
      TooltipText.i18nShow('4_MA28');
      return;
    }
    pvpEliteHelper.requestRankClick(rankInfo.userId, (result) => {
      const [reward] = result?.rewards ?? [];
      if (reward) TooltipText.i18nShow('5_likeGold', [reward.num]);
      if (rankInfo.click !== undefined) rankInfo.click++;
      if (this.isValid && this.rankInfo === rankInfo) this.showScore(rankInfo);
    });
  }
}

/** Fills the three places of a podium; nobody stands there as long as others still play for them. */
export function showPodium(podium: Node, result: EliteRank123, rankList = result.rankList ?? []): void {
  for (const place of [1, 2, 3]) {
    const item = podium.getChildByName(`pvpElite123Item_${place}`)!.getComponent(pvpElite123Item)!;
    item.setData(
      rankList.find(({ rank }) => rank === place),
      place,
      result,
    );
  }
}
