import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Diza } from '@/ui/screens/Diza';
import { countLike, offersLikes } from './likes';
import { showOwnRank, showSelf } from './ownPlace';
import './pveFortItemRank';
import { rank123 } from './rank123';
import { askRanking, isOfGuilds, NOBODY, type Ranking, type RankOtherInfo } from './ranking';
import type { RankEntry } from './rankList';
import { showRankValue } from './rankValue';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveFortRank: pveFortRank;
  }
}

/**
 * Any ranking, by its type: everybody in it, the player's own place, and the likes that are left today. It is 790 by
 * 600 and stands in other screens:
 *
 *     Loader.loadPrefab('mainScene/prefabs/rankPrefab/pveFortRank/pveFortRank', _content, ({ $pveFortRank }) =>
 *       $pveFortRank.setData(5));
 */
@component('pveFortRank')
export class pveFortRank extends Diza {
  private type = 0;
  private otherInfo?: RankOtherInfo;
  private ranking?: Ranking;

  setData(type: number, otherInfo?: RankOtherInfo): void {
    Object.assign(this, { type, otherInfo });
    if (this.isStarted) this.request();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.PVEFORTRANK, this.onOwnLike, this);
    Invoke.Event.on(EventKeyEnum.PVEFORTRANK_LIMITNUM, this.updateMyData, this);
    this.request();
  }

  private request(): void {
    const { type, otherInfo } = this;
    if (!type) return;
    // What stood here before may have been another ranking.
    if (this.ranking) this.initUI({ type, otherInfo, result: NOBODY });
    askUntilKnown(this, (answered) => askRanking(type, otherInfo, (ranking) => answered() && this.initUI(ranking)));
  }

  initUI(ranking: Ranking): void {
    this.ranking = ranking;
    this.$ui._list.$ScrollViewE.setScrollviewDatas(ranking.result.rankList, ranking);
    this.showPodium(ranking);
    this.showOwn(ownEntry(ranking), ranking);
    this.showLikesLeft(ranking);
  }

  private showPodium(ranking: Ranking): void {
    for (const place of [1, 2, 3]) {
      const entry = ranking.result.rankList.find(({ rank }) => rank === place);
      this.$ui[`_place${place}`]!.getComponent(rank123)!.setData(entry, ranking);
    }
  }

  /** Other rankings may wait behind other tabs, and the player stands elsewhere in them. */
  private onOwnLike(entry: RankEntry): void {
    if (this.ranking?.result.rankList.includes(entry)) this.showOwn(entry, this.ranking);
  }

  private showOwn(entry: RankEntry, { type }: Ranking): void {
    const { _labMyRank, _labMyScore, _labMyLikes, _labName, _headPrefab, _guildBanner } = this.$ui;
    showSelf(this.$ui);
    const guild = isOfGuilds(type) ? Invoke.guildData.getData() : null;
    _headPrefab.active = !isOfGuilds(type);
    _guildBanner.active = guild !== null;
    if (guild) {
      _labName.$Label.string = guild.name;
      _guildBanner.$guildBanner.setData({ guildId: guild.guildId, flag: guild.flag });
    }
    showOwnRank(_labMyRank, entry.rank);
    showRankValue(_labMyScore, type, entry);
    _labMyLikes.$Label.string = `${entry.click ?? 0}`;
  }

  private showLikesLeft(ranking: Ranking): void {
    const { _likes, _nuumLimit } = this.$ui;
    const { todayClickNum = 0, clickNumLimit = 0 } = ranking.result;
    _likes.active = offersLikes(ranking);
    _nuumLimit.$Label.string = `${todayClickNum}/${clickNumLimit}`;
  }

  /** Somebody in a ranking of that type was liked. */
  updateMyData(type: number): void {
    if (type !== this.ranking?.type) return;
    countLike(this.ranking);
    this.showLikesLeft(this.ranking);
    this.showPodium(this.ranking);
    this.$ui._list.$ScrollViewE.refresh();
  }
}

/** The player's own place, or that of the player's guild; those who have none still have a score. */
function ownEntry({ type, result }: Ranking): RankEntry {
  const { userId, guildId } = Invoke.userData.getUserInfo();
  const isOwn = (entry: RankEntry): boolean =>
    isOfGuilds(type) ? Boolean(guildId) && entry.guildId === guildId : entry.userId === userId;
  const { integral, integral2 } = result;
  return result.rankList.findLast(isOwn) ?? { rank: 0, integral, integral2, click: 0 };
}
