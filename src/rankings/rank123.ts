import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { giveLike, showLikes } from './likes';
import { PodiumPlace } from './PodiumPlace';
import { isOfGuilds, type Ranking } from './ranking';
import type { RankEntry } from './rankList';
import { showRankValue } from './rankValue';
import { rankWidgets, showRankWidget } from './rankWidgets';

/** One of the first three in a `pveFortRank`, with the likes for it. */
@component('rank123')
export class rank123 extends PodiumPlace<Ranking> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.UPDATERANKZAN, this.updateZan, this);
    super.start();
  }

  protected showScore(entry: RankEntry): void {
    const { type } = this.info!;
    const { _headPrefab, _guildBanner, _nickName, _labValue, _valueRoot } = this.$ui;
    const ofGuilds = isOfGuilds(type);
    _headPrefab.active = !ofGuilds;
    _guildBanner.active = ofGuilds && Boolean(entry.guildFlag);
    if (_guildBanner.active) _guildBanner.$guildBanner.setData({ guildId: entry.guildId, flag: entry.guildFlag });
    if (ofGuilds) _nickName.$Label.string = entry.guildName ?? '';
    const widget = rankWidgets[type];
    _labValue.active = !widget;
    _valueRoot.active = Boolean(widget);
    if (widget) showRankWidget(_valueRoot, widget, () => ({ entry: this.rankInfo ?? entry, type }));
    else showRankValue(_labValue, type, entry);
    showLikes(this.$ui, this.info!, entry);
  }

  /** The likes of the day are used up in the rankings of a type. */
  private updateZan(type: number): void {
    if (this.rankInfo && type === this.info?.type) showLikes(this.$ui, this.info, this.rankInfo);
  }

  _onBtnZanTouchEnd(): void {
    if (this.rankInfo && this.info) giveLike(this.info, this.rankInfo, this);
  }
}
