import { AudioMgr } from '@/core/AudioMgr';
import { isComponentValid } from '@/core/GameDecorator';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import './pveFortRank';
import { rankTabHelper } from './rankTabHelper';
import './rankToggleContainer';
import type { rankReward } from './rankReward';
import type { RankTab } from './rankToggleContainer';

const HUB = 'mainScene/prefabs/rankPrefab/rankPrefab';
const RANKING = 'mainScene/prefabs/rankPrefab/pveFortRank/pveFortRank';
const REWARDS = 'mainScene/prefabs/rankPrefab/rankReward/rankReward';
/** Rankings that are no lists of players. */
const PAGES: Record<string, string> = {
  pvpColstar_800: 'mainScene/prefabs/pvpColstar/pvpColstarRank/pvpColstarRank',
};
const FIRST = 'totalCombat';

/** Says of a ranking, by its type, that the hub shall not show it. */
type Remove = (rankListId?: number) => boolean;

/**
 * All rankings of the game, or those of one occasion in `hubRankings`:
 *
 *     rankPrefab.open('pvpEliteRankLocal', 'pvpElite');
 */
@component('rankPrefab')
export class rankPrefab extends FullScreen {
  /** The ranking that is looked at. */
  private rankId = FIRST;
  private rankType = '';
  private cbRemove?: Remove;
  private rankTabList: RankTab[] = [];
  private rankRewardTabList: RankTab[] = [];

  static open(defaultRankId?: string, rankType?: string, cbRemove?: Remove): void {
    LoaderManager.getInstance().loadPrefab(HUB, 'TopFullScreen', (node) =>
      node.getComponent(rankPrefab)!.setDefaultRank(defaultRankId, rankType, cbRemove),
    );
  }

  /** Once the hub has started it only turns to the ranking. */
  @isComponentValid()
  setDefaultRank(defaultRankId?: string, rankType = '', cbRemove?: Remove): void {
    [this.rankId, this.rankType, this.cbRemove] = [defaultRankId || FIRST, rankType, cbRemove];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    const show = (checked: boolean, id: string, type?: number): void => this.openPublicRank(checked, id, type);
    this.rankRewardTabList = this.open(rankTabHelper.getRankRewardTabList(this.rankType));
    this.rankTabList = this.open(rankTabHelper.getRankTabList(this.rankType, show));
    this.updateUI();
    AudioMgr.getInstance().playSound('common_enter');
  }

  /** Those that the player may see. */
  private open(tabs: readonly RankTab[]): RankTab[] {
    return tabs
      .filter(({ isLock, rankListId }) => !isLock && !this.cbRemove?.(rankListId))
      .map((tab) => ({ ...tab, subList: tab.subList?.filter(({ isLock }) => !isLock) }));
  }

  protected updateUI(): void {
    const { _rankToggleContainerMain, _btn_reward } = this.$ui;
    _rankToggleContainerMain.$rankToggleContainer.setData(this.rankTabList, this.rankId);
    const rewards = this.rankRewardTabList.flatMap((tab) => [tab, ...(tab.subList ?? [])]);
    _btn_reward.active = rewards.length > 0;
    _btn_reward.$Reminder.refreshReminder(rewards.flatMap(({ rewardRedType = [] }) => rewardRedType));
  }

  /** Each ranking is asked for once, when it is first looked at. */
  private openPublicRank(checked: boolean, id: string, type?: number): void {
    const { _nodeRank } = this.$ui;
    const page = _nodeRank.getChildByName(id);
    if (checked) this.rankId = id;
    if (page) page.active = checked;
    else if (checked) this.loadPage(id, type);
  }

  private loadPage(id: string, type?: number): void {
    Invoke.Loader.loadPrefabSingle(PAGES[id] ?? RANKING, this.$ui._nodeRank, id, (node) => {
      if (type) node.$pveFortRank.setData(type);
    });
  }

  _onBtn_rewardTouchEnd(): void {
    const { rankRewardTabList: tabs, rankId } = this;
    const all = tabs.flatMap((tab) => (tab.subList?.length ? tab.subList : tab));
    const shown = all.find(({ id }) => id === rankId) ?? all[0];
    if (shown) openScreen<rankReward>(REWARDS, 'Canvas', shown.id, tabs);
  }
}
