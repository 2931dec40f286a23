import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/list/ScrollViewE';
import { RankingView } from './RankingView';
import { showPlace } from './RankRow';
import type { Ranking } from './ranking';
import type { RankEntry } from './rankList';

const SHOWN = 4;

/**
 * The first four of any ranking, small enough to stand beside something else:
 *
 *     Loader.loadPrefab('mainScene/prefabs/rankPrefab/rankMin/rankMinPrefab', _side, (node) =>
 *       node.getComponent(rankMinPrefab)!.setData(RankType.combat));
 */
@component('rankMinPrefab')
export class rankMinPrefab extends RankingView {
  protected show({ result }: Ranking): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(result.rankList.slice(0, SHOWN));
  }
}

/** One of them. */
@component('rankMinItemPrefab')
export class rankMinItemPrefab extends DizaView<RankEntry> {
  protected show({ rank, nickname, integral }: RankEntry): void {
    showPlace(this.$ui, rank);
    this.$ui._labName.$Label.string = playerName(nickname);
    this.$ui._labScore.$Label.string = `${integral}`;
  }
}
