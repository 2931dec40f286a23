import { component } from '@/engine';
import { asNow } from '@/player/asNow';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import '@/ui/list/ScrollViewE';
import { openScreen } from '@/ui/screens/openScreen';
import { showOwnRank, showSelf } from './ownPlace';
import { PodiumPlace } from './PodiumPlace';
import { RankRow } from './RankRow';
import type { RankEntry, RankRewardBand } from './rankList';
import './rankSingleReward';
import type { rankSingleReward } from './rankSingleReward';
import { type RankI18nMap, showSingleScore } from './singleScore';

/** The player's own place; 0 or nothing for none. */
export interface MyRankInfo {
  rank?: number;
  integral?: number | string;
  integral2?: number | string;
  /** The text key of a hint, with its parameter. */
  showTip?: string;
  showTipParms?: string | number;
}

const REWARDS = 'mainScene/prefabs/rankSinglePrefab/rankSingleReward';

/**
 * The ranking of one mode or activity, which has asked for it and says what it counts and what its places bring:
 *
 *     openScreen<rankSinglePrefab>('mainScene/prefabs/rankSinglePrefab/rankSinglePrefab', 'TopFullScreen',
 *       rankList, bands, { rank, integral }, { scoreName: '5_rankSingle2' });
 */
@component('rankSinglePrefab')
export class rankSinglePrefab extends FullScreen {
  private rankList?: readonly RankEntry[];
  private rewardList: readonly RankRewardBand[] = [];
  private myRank: MyRankInfo = {};
  private i18nMap?: RankI18nMap;

  setData(
    rankList: readonly RankEntry[],
    rewardList: readonly RankRewardBand[] = [],
    myRank: MyRankInfo = {},
    i18nMap?: RankI18nMap,
  ): void {
    this.rankList = rankList;
    this.rewardList = rewardList;
    this.myRank = myRank;
    this.i18nMap = i18nMap;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.rankList) return;
    const rankList = this.rankList.map(asNow);
    const { _btnHelp, _btn_reward, _scrollview } = this.$ui;
    this.showOwn();
    this.updateRank1to3(rankList);
    _btnHelp.active = Boolean(this.i18nMap?.helpText);
    _btn_reward.active = this.rewardList.length > 0;
    _scrollview.$ScrollViewE.setScrollviewDatas(rankList, this.i18nMap);
  }

  private showOwn(): void {
    const { _labMyRank, _labScoreName, _myScore, _tip } = this.$ui;
    const { rank, showTip, showTipParms = '' } = this.myRank;
    showSelf(this.$ui);
    showOwnRank(_labMyRank, rank);
    showSingleScore(_labScoreName, _myScore, this.myRank, this.i18nMap);
    // What needs no caption has its room, too.
    if (!_labScoreName.active) _myScore.width = 2 * _labScoreName.width;
    _tip.active = Boolean(showTip);
    if (showTip) _tip.$i18nLabel.init(showTip, [showTipParms]);
  }

  private updateRank1to3(rankList: readonly RankEntry[]): void {
    for (const place of [1, 2, 3]) {
      const entry = rankList.find(({ rank }) => rank === place) ?? null;
      this.$ui[`_rankSingle123_${place}`].getComponent(rankSingle123)!.setData(entry, this.i18nMap);
    }
  }

  _onBtnHelpTouchEnd(): void {
    const strText = this.i18nMap?.helpText;
    if (strText) Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }

  _onBtn_rewardTouchEnd(): void {
    const { showTip, showTipParms } = this.myRank;
    openScreen<rankSingleReward>(REWARDS, 'Canvas', this.rewardList, showTip, showTip, showTipParms);
  }
}

/** A player in such a ranking. */
@component('rankSinglePrefabItem')
export class rankSinglePrefabItem extends RankRow<RankI18nMap> {
  protected showScore(entry: RankEntry): void {
    showSingleScore(this.$ui._labScoreName, this.$ui._labScore, entry, this.other ?? undefined);
  }
}

/** One of the first three in such a ranking. */
@component('rankSingle123')
export class rankSingle123 extends PodiumPlace<RankI18nMap> {
  protected showScore(entry: RankEntry): void {
    showSingleScore(this.$ui._labScoreName, this.$ui._labScore, entry, this.info);
  }
}
