/*
 * Shows a damage ranking with two tabs, and a row component that formats one entry's score. The
 * tab last opened is the shared state: opening one stores it, blanks the list and then requests,
 * and the request reads the type from it. Answers and the blank state go through the same drawing
 * method, so the list and the player's own line change together. The reward button passes the open
 * tab's circle on to the reward popup.
 */
import { component } from '@/engine';
import { pveBossCampaignHelper as campaign } from '@/modes/pve/boss_campaign/pveBossCampaignHelper';
import { whenOutdated } from '@/net/missed';
import { showOwnRank, showSelf } from '@/rankings/ownPlace';
import { RankRow } from '@/rankings/RankRow';
import { NOBODY } from '@/rankings/ranking';
import { getLocalRankList, type RankEntry, type RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { ownEntry } from '@/rankings/showRanking';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import type { pveRankReward } from './pveRankReward';

/** Whom the player is compared with. */
export type Circle = 'self' | 'cross';

/**
 * Keyed by the names of the tab buttons, because useTabs hands a name to its callback and that
 * name is looked up here.
 */
const TABS: Record<string, { circle: Circle; type: RankType }> = {
  _btnThisServer: { circle: 'self', type: RankType.bossCampaign },
  _btnCrossServer: { circle: 'cross', type: RankType.bossCampaignCross },
};
const REWARDS = 'mainScene/prefabs/rankPrefab/pveRankPrefab/pveRankReward';

/** Who has done most damage in the boss campaign, on the player's server or on all. */
@component('pveRankPrefab')
export class pveRankPrefab extends FullScreen {
  private tab = TABS._btnThisServer;

  start(): void {
    const { _btnCrossServer, _tabs } = this.$ui;
    _btnCrossServer.active = campaign.isCross();
    whenOutdated(this, this.request);
    useTabs(_tabs, '_btnThisServer', (name) => this.open(TABS[name]));
  }

  private open(tab: { circle: Circle; type: RankType }): void {
    // Must be set before the request, which takes the type from this field and not from a
    // parameter.
    this.tab = tab;
    // What stood here before was the other ranking.
    this.initRankUI(NOBODY);
    this.request();
  }

  private request(): void {
    const { type } = this.tab;
    showSelf(this.$ui);
    askUntilKnown(this, (answered) => getLocalRankList({ type }, (ranking) => answered() && this.initRankUI(ranking)));
  }

  private initRankUI(ranking: RankListResult): void {
    const { _scrollview, _labMyRank, _labMyScore } = this.$ui;
    const { rank, integral } = ownEntry(ranking);
    // Compared by identity: a real answer with an empty list still counts as known, while the
    // NOBODY placeholder leaves rank and score blank.
    const isKnown = ranking !== NOBODY;
    showOwnRank(_labMyRank, isKnown ? rank : null);
    _labMyScore.$Label.string = isKnown ? campaign.getHurtStr(Number(integral)) : '';
    // toSorted makes a new array, so the ranking that was received keeps its own order.
    _scrollview.$ScrollViewE.setScrollviewDatas(ranking.rankList.toSorted((a, b) => a.rank - b.rank));
    _scrollview.$ScrollViewE.refreshScrollview();
  }

  _onBtn_rewardTouchEnd(): void {
    openScreen<pveRankReward>(REWARDS, 'Canvas', campaign.getRankRewardArr(), this.tab.circle);
  }
}

@component('pveRankPrefabItem')
export class pveRankPrefabItem extends RankRow {
  protected showScore({ integral }: RankEntry): void {
    this.$ui._labScore.$Label.string = campaign.getHurtStr(Number(integral));
  }
}
