import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import {
  getLocalRankList,
  type RankEntry,
  type RankListResult,
  type RankRequest,
  type RankRewardBand,
} from '@/rankings/rankList';
import '@/rankings/rankSingleReward';
import { NOBODY } from '@/rankings/ranking';
import type { RankTab } from '@/rankings/rankToggleContainer';
import '@/rankings/rankToggleContainer';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { type Panels, slideIn, slideOut } from '@/ui/screens/slide';
import { guildBossRanksItemPrefab, type RankKind } from './guildBossRanksItemPrefab';
import './guildRankPlace';
import type { rankSingleReward } from '@/rankings/rankSingleReward';

/** What is ranked. */
export interface Ranking {
  request: RankRequest;
  /** How the rows show it. */
  kind: RankKind;
  /** Guilds are ranked, not players. */
  ofGuilds?: boolean;
  /** The text key of a score. */
  score: string;
  /** Adds those of whom the ranking itself doesn't tell. */
  complete?(result: RankListResult, done: (whole: RankListResult) => void): void;
}

const PLACES = [1, 2, 3];

/**
 * The base of the rankings that guilds have: three places of honour, the others in a list, and the player's own place.
 * Tabs choose what is ranked with `showRanking`.
 */
export abstract class GuildRanks extends FullScreen {
  protected ranking?: Ranking;

  protected abstract tabs(): RankTab[];

  /** What the places of the shown ranking bring. */
  protected abstract bands(): RankRewardBand[];

  start(): void {
    slideIn(this.panels);
    this.$ui._rankToggleContainerMain.$rankToggleContainer.setData(this.tabs());
  }

  protected showRanking(ranking: Ranking): void {
    // Nothing of the last one may stay under the new tab.
    if (this.ranking) this.showResult(ranking, NOBODY);
    this.ranking = ranking;
    this.updateUI();
  }

  protected updateUI(): void {
    const { ranking } = this;
    if (!ranking) return;
    const show = (result: RankListResult): void => {
      // Another one may have been chosen meanwhile.
      if (this.ranking === ranking) this.showResult(ranking, result);
    };
    connectorHelper.freely(() =>
      getLocalRankList(ranking.request, (result) => {
        if (ranking.complete) ranking.complete(result, show);
        else show(result);
      }),
    );
  }

  @isComponentValid()
  private showResult(ranking: Ranking, result: RankListResult): void {
    const { _list, _own, _labOwnRank } = this.$ui;
    const isKnown = result !== NOBODY;
    const own = isKnown ? ownEntry(ranking, result) : undefined;
    _own.$guildRankPlace.setData({ entry: own, ...ranking });
    _labOwnRank.$i18nLabel.init(own?.rank ? `${own.rank}` : isKnown ? '4_wish112' : '');
    const entries = [...result.rankList].sort((a, b) => a.rank - b.rank);
    const nobody = isKnown ? null : undefined;
    for (const place of PLACES) {
      this.$ui[`_place${place}`].$guildRankPlace.setData({ entry: entries[place - 1] ?? nobody, ...ranking });
    }
    _list.$ScrollViewE.setDefaultItemDatas(entries.slice(PLACES.length), {
      cbUpdateUI: ({ node }, entry) =>
        node.getComponent(guildBossRanksItemPrefab)!.setData(entry, result, ranking.kind),
    });
  }

  _onBtn_rewardTouchEnd(): void {
    openScreen<rankSingleReward>('mainScene/prefabs/rankSinglePrefab/rankSingleReward', 'Canvas', this.bands());
  }

  private get panels(): Panels {
    const { _left, _places, _list, _own } = this.$ui;
    return [
      [_left, 'left'],
      [_places, 'top'],
      [_list, 'right'],
      [_own, 'bottom'],
    ];
  }

  _onBtnBackTouchEnd(): void {
    slideOut(this, this.panels);
  }
}

/** The player's place, or that of the guild; without one there is still the score. */
function ownEntry({ ofGuilds }: Ranking, { rankList, integral, integral2 }: RankListResult): RankEntry {
  const user = Invoke.userData.getUserInfo();
  const gameId = Invoke.userData.getGameId();
  if (ofGuilds) {
    const { guildId, name, flag } = Invoke.guildData.getData() ?? {};
    const ranked = rankList.find((entry) => entry.guildId === user.guildId);
    return ranked ?? { rank: 0, integral, integral2, gameId, guildId, guildName: name, guildFlag: flag };
  }
  const ranked = rankList.find(({ userId }) => userId === user.userId);
  const { userId, nickname, flag, headFrame, gender, level } = user;
  return { rank: 0, integral, integral2, ...ranked, gameId, userId, nickname, flag, headFrame, gender, level };
}
