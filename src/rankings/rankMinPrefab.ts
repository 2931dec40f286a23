import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/list/ScrollViewE';
import { countLike } from './likes';
import { showPlace } from './RankRow';
import { askRanking, type Ranking, type RankOtherInfo } from './ranking';
import type { RankEntry } from './rankList';

const SHOWN = 4;

/**
 * The first four of any ranking, small enough to stand beside something else:
 *
 *     Loader.loadPrefab('mainScene/prefabs/rankPrefab/rankMin/rankMinPrefab', _side, (node) =>
 *       node.getComponent(rankMinPrefab)!.setData(4));
 */
@component('rankMinPrefab')
export class rankMinPrefab extends Diza {
  private type = 0;
  private otherInfo?: RankOtherInfo;
  private ranking?: Ranking;

  setData(type: number, otherInfo?: RankOtherInfo): void {
    Object.assign(this, { type, otherInfo });
    if (this.isStarted) this.request();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.PVEFORTRANK_LIMITNUM, this.updateMyData, this);
    this.request();
  }

  private request(): void {
    const { type, otherInfo } = this;
    if (!type) return;
    askUntilKnown(this, (answered) => askRanking(type, otherInfo, (ranking) => answered() && this.show(ranking)));
  }

  private show(ranking: Ranking): void {
    this.ranking = ranking;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(ranking.result.rankList.slice(0, SHOWN));
    this.showLikesLeft(ranking);
  }

  /** Somebody in a ranking of that type was liked. */
  updateMyData(type: number): void {
    if (type !== this.ranking?.type) return;
    countLike(this.ranking);
    this.showLikesLeft(this.ranking);
  }

  private showLikesLeft({ result: { todayClickNum = 0, clickNumLimit = 0 } }: Ranking): void {
    this.$ui._nuumLimit.$Label.string = `${todayClickNum}/${clickNumLimit}`;
  }
}

/** One of them. */
@component('rankMinItemPrefab')
export class rankMinItemPrefab extends DizaView<RankEntry> {
  protected show({ rank, nickname = '', integral }: RankEntry): void {
    showPlace(this.$ui, rank);
    this.$ui._labName.$Label.string = nickname;
    this.$ui._labScore.$Label.string = `${integral}`;
  }
}
