import { component } from '@/engine';
import { giveLike, showLikes } from './likes';
import { RankRow } from './RankRow';
import { isOfGuilds, type Ranking } from './ranking';
import type { RankEntry } from './rankList';
import { showRankValue } from './rankValue';

/** A place in a `pveFortRank`: a player, who can be liked, or a guild. */
@component('pveFortItemRank')
export class pveFortItemRank extends RankRow<Ranking> {
  protected show(entry: RankEntry): void {
    super.show(entry);
    const { _headPrefab, _guildBanner, _labName } = this.$ui;
    const ofGuilds = isOfGuilds(this.other!.type);
    _headPrefab.active = !ofGuilds;
    _guildBanner.active = ofGuilds && Boolean(entry.guildFlag);
    if (ofGuilds) _labName.$Label.string = entry.guildName ?? '';
    if (_guildBanner.active) _guildBanner.$guildBanner.setData({ guildId: entry.guildId, flag: entry.guildFlag });
    showLikes(this.$ui, this.other!, entry);
  }

  protected showScore(entry: RankEntry): void {
    showRankValue(this.$ui._labScore, this.other!.type, entry);
  }

  _onBtnZanTouchEnd(): void {
    if (this.data && this.other) giveLike(this.other, this.data, this);
  }
}
