import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { offersLikes } from './likes';
import { showOwnRank, showSelf } from './ownPlace';
import './pveFortItemRank';
import { RankingView } from './RankingView';
import { rank123 } from './rank123';
import { isOfGuilds, NOBODY, type Ranking } from './ranking';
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
 *       $pveFortRank.setData(RankType.spaceChallenge));
 */
@component('pveFortRank')
export class pveFortRank extends RankingView {
  start(): void {
    Invoke.Event.on(EventKeyEnum.PVEFORTRANK, this.onOwnLike, this);
    super.start();
  }

  protected show(ranking: Ranking): void {
    const { $ScrollViewE } = this.$ui._list;
    $ScrollViewE.setScrollviewDatas(ranking.result.rankList, ranking);
    // Another ranking follows, and begins with its first.
    if (ranking.result === NOBODY) $ScrollViewE.refreshScrollview();
    this.showPodium(ranking);
    this.showOwn(ownEntry(ranking), ranking);
  }

  private showPodium(ranking: Ranking): void {
    const nobody = ranking.result === NOBODY ? undefined : null;
    for (const place of [1, 2, 3]) {
      const entry = ranking.result.rankList.find(({ rank }) => rank === place) ?? nobody;
      this.$ui[`_place${place}`].getComponent(rank123)!.setData(entry, ranking);
    }
  }

  /** Other rankings may wait behind other tabs, and the player stands elsewhere in them. */
  private onOwnLike(entry: RankEntry): void {
    if (this.ranking?.result.rankList.includes(entry)) this.showOwn(entry, this.ranking);
  }

  private showOwn(entry: RankEntry, { type, otherInfo, result }: Ranking): void {
    const { _labMyRank, _labMyScore, _labMyLikes, _labName, _headPrefab, _guildBanner } = this.$ui;
    showSelf(this.$ui);
    const guild = isOfGuilds(type) ? Invoke.guildData.getData() : null;
    _headPrefab.active = !isOfGuilds(type);
    _guildBanner.active = guild !== null;
    if (guild) {
      _labName.$Label.string = guild.name;
      _guildBanner.$guildBanner.setData({ guildId: guild.guildId, flag: guild.flag });
    }
    const isKnown = result !== NOBODY;
    showOwnRank(_labMyRank, isKnown ? entry.rank : null);
    showRankValue(_labMyScore, type, entry);
    // In other areas and past seasons of arenas the player has no score.
    _labMyScore.active = isKnown && (entry.rank > 0 || otherInfo?.enableZan !== false);
    _labMyLikes.$Label.string = `${entry.click ?? 0}`;
  }

  protected override showLikesLeft(ranking: Ranking): void {
    super.showLikesLeft(ranking);
    this.$ui._likes.active = this.$ui._myLikes.active = offersLikes(ranking);
  }

  override updateMyData(type: number): void {
    super.updateMyData(type);
    if (type !== this.ranking?.type) return;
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
