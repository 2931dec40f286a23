import type { TextParams } from '@/core/i18nLabel';
import { component } from '@/engine';
import '@/player/Reminder';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/list/ScrollViewE';

declare module '@/engine/core/node' {
  interface Node {
    readonly $rankToggleContainer: rankToggleContainer;
  }
}

/** A ranking to choose, or several of a kind. */
export interface RankTab {
  id: string;
  type: 'main' | 'sub';
  /** The caption where there is no text key. */
  string?: string;
  i18nString?: string;
  i18nParams?: TextParams;
  /** Hears when the tab is chosen, and when it no longer is. */
  cbChecked?(checked: boolean, tab: RankTab): void;
  subList?: RankTab[];
  /** The type of its ranking. */
  rankListId?: number;
  isLock?: boolean;
  /** Its places bring nothing. */
  bNotShowReward?: boolean;
  /** What tells that a reward of it can be claimed. */
  rewardRedType?: ReminderProfessionType | readonly ReminderProfessionType[];
  /** The tab itself says so. */
  isMarked?: boolean;
}

interface Tabs {
  chosen: readonly RankTab[];
  choose(tab: RankTab): void;
}

/**
 * Tabs in two levels: a tab with others below it opens them and chooses the first. The kit has it as `RankTabs`.
 *
 *     this.$ui._rankToggleContainerMain.$rankToggleContainer.setData(tabs);
 */
@component('rankToggleContainer')
export class rankToggleContainer extends Diza {
  private tabs: readonly RankTab[] = [];
  /** The tab of the first level, and that below it. */
  private chosen: readonly RankTab[] = [];

  /** Chooses the tab of that id, else the first. */
  setData(tabs: readonly RankTab[], defaultId = ''): void {
    this.tabs = tabs;
    const all = tabs.flatMap((tab) => [tab, ...(tab.subList ?? [])]);
    const first = all.find(({ id }) => id === defaultId) ?? tabs[0];
    if (first) this.choose(first);
  }

  start(): void {
    this.showTabs();
  }

  private choose(tab: RankTab): void {
    const main = this.tabs.find((one) => one === tab || one.subList?.includes(tab))!;
    const sub = main === tab ? main.subList?.[0] : tab;
    const before = this.chosen;
    this.chosen = sub ? [main, sub] : [main];
    this.showTabs();
    for (const one of before) if (!this.chosen.includes(one)) one.cbChecked?.(false, one);
    for (const one of this.chosen) if (!before.includes(one)) one.cbChecked?.(true, one);
  }

  private showTabs(): void {
    const rows = this.tabs.flatMap((tab) => [tab, ...(this.chosen.includes(tab) ? (tab.subList ?? []) : [])]);
    const other: Tabs = { chosen: this.chosen, choose: (tab) => this.choose(tab) };
    this.$ui._rankTabs.$ScrollViewE.setScrollviewDatas(rows, other);
  }
}

const redsOf = ({ rewardRedType = [], subList = [] }: RankTab): ReminderProfessionType[] =>
  [rewardRedType, ...subList.map(redsOf)].flat(2) as ReminderProfessionType[];

/** One of the tabs. */
@component('rankToggle')
export class rankToggle extends DizaView<RankTab, Tabs> {
  protected show(tab: RankTab): void {
    const isMain = tab.type === 'main';
    const isChosen = this.other!.chosen.includes(tab);
    const { _main, _sub, _labTab, _red } = this.$ui;
    _main.active = isMain;
    _sub.active = isChosen && !isMain;
    _main.opacity = isChosen ? 255 : 90;
    _labTab.scaleX = _labTab.scaleY = isMain ? 1 : 0.85;
    _red.$Reminder.refreshReminder(tab.isMarked ? redsOf(tab) : []);
    _labTab.$i18nLabel.init(tab.i18nString || tab.string || '', tab.i18nParams);
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.choose(this.data);
  }
}
