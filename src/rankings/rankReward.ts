import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Popup } from '@/ui/screens/Popup';
import { rankBands } from './rankBands';
import { rankHelper } from './rankHelper';
import { milestonesOf } from './rankRewardItem';
import './rankSingleReward';
import './rankToggleContainer';
import type { RankTab } from './rankToggleContainer';

/**
 * What the places of several rankings bring, or what everybody gets when somebody reaches a milestone:
 *
 *     openScreen<rankReward>('mainScene/prefabs/rankPrefab/rankReward/rankReward', 'Canvas', 'pvpColstar_800',
 *       rankTabHelper.getRankRewardTabList('pvpColstar'));
 */
@component('rankReward')
export class rankReward extends Popup {
  private rankId = '';
  private tabs: readonly RankTab[] = [];
  private shown?: RankTab;

  setData(rankId: string, tabs: readonly RankTab[]): void {
    [this.rankId, this.tabs] = [rankId, tabs];
    if (this.isStarted) this.showTabs();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.UPDATERANKREWARD, this.updateUI, this);
    onUserChange(this, ['commonCountData'], this.updateUI);
    this.showTabs();
    // It comes some seconds after the login, and may have failed.
    if (!rankHelper.rankData)
      askUntilKnown(this, (answered) => rankHelper.getRankRewardList(() => answered() && this.updateUI()));
  }

  private showTabs(): void {
    const cbChecked = (checked: boolean, tab: RankTab): void => {
      if (!checked || tab.subList?.length) return;
      this.shown = tab;
      this.updateUI();
      for (const list of [this.$ui._bands, this.$ui._milestones]) list.$ScrollViewE.refreshScrollview();
    };
    const tabs = this.tabs.map((tab) => {
      const subList = tab.subList?.map((sub) => ({ ...sub, cbChecked, isMarked: true }));
      return { ...tab, cbChecked, isMarked: true, subList };
    });
    this.$ui._rankToggleContainerMain.$rankToggleContainer.setData(tabs, this.rankId);
  }

  protected updateUI(): void {
    if (!this.shown) return;
    const { id, rankListId = 0 } = this.shown;
    const { _bands, _milestones, _labHint } = this.$ui;
    const bands = rankBands[id]?.();
    _bands.active = bands !== undefined;
    _milestones.active = !bands;
    _labHint.$i18nLabel.init(bands ? '3_pvpPointsRaceReward2' : 'rank_forAll');
    if (bands) _bands.$ScrollViewE.setScrollviewDatas(bands);
    else _milestones.$ScrollViewE.setScrollviewDatas(milestonesOf(rankListId));
  }
}
