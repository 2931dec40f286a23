import { ClaimRow } from '@/bag/ClaimRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { UserInfo } from '@/player/userInfo';
import '@/ui/list/ScrollViewE';
import { bandsOf } from '@/rankings/rankBands';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { Popup } from '@/ui/screens/Popup';
import '@/rankings/rankSingleReward';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

type DanReward = ReturnType<Arena['getDanRewards']>[number];
type DayReward = ReturnType<Arena['getDayRewards']>[number];

enum Tab {
  season = 1,
  dans = 2,
  today = 3,
  week = 4,
}

/** So many rows stay in sight above the first one that can be claimed. */
const ABOVE = 3;

/** What an arena brings: for the places in its rankings, for dan levels, and for the battles of the day. */
abstract class ArenaReward extends Popup {
  protected abstract readonly arena: Arena;
  private rewardType: Tab = Tab.today;

  start(): void {
    const [, dan, day] = this.arena.kind.reds;
    this.$ui._toggleMain2.$Reminder.refreshReminder(dan);
    this.$ui._toggleMain3.$Reminder.refreshReminder(day);
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateInfo, this);
    this.$ui[`_toggleMain${this.rewardType}`].$Toggle.isChecked = true;
    this.updateUI();
  }

  /** The record changes with each battle and each claim. */
  @isComponentValid()
  updateInfo(delta: Partial<UserInfo>): void {
    if (delta[this.arena.kind.record] && !this.isOfPlaces) this.updateUI();
  }

  private get isOfPlaces(): boolean {
    return this.rewardType === Tab.season || this.rewardType === Tab.week;
  }

  protected updateUI(): void {
    const { rewardType, arena } = this;
    const { _scrollviewR1, _scrollviewR2, _scrollviewR3 } = this.$ui;
    _scrollviewR1.active = this.isOfPlaces;
    _scrollviewR2.active = rewardType === Tab.dans;
    _scrollviewR3.active = rewardType === Tab.today;
    if (rewardType === Tab.dans) this.showDans(arena.getDanRewards());
    else if (rewardType === Tab.today) this.showToday(arena.getDayRewards());
    else {
      const bands = bandsOf(`${arena.kind.table}_awards${rewardType === Tab.season ? 1 : 2}`);
      _scrollviewR1.$ScrollViewE.setScrollviewDatas(bands);
    }
  }

  private showDans(dans: readonly DanReward[]): void {
    const list = this.$ui._scrollviewR2.$ScrollViewE;
    list.setScrollviewDatas(dans, this.arena);
    const first = dans.findIndex(({ isAchieve }) => isAchieve);
    const reached = first < 0 ? dans.findIndex(({ isReceived }) => isReceived) : first;
    list.scrollToIndex(Math.max(0, reached - ABOVE));
  }

  private showToday(goals: readonly DayReward[]): void {
    const list = this.$ui._scrollviewR3;
    list.$ScrollViewE.setScrollviewDatas(goals, this.arena);
    scrollToDot(list, goals, ({ isAchieve }) => isAchieve);
  }

  private choose(tab: Tab): void {
    this.rewardType = tab;
    this.updateUI();
    if (this.isOfPlaces) this.$ui._scrollviewR1.$ScrollViewE.refreshScrollview();
  }

  _onToggleMain1TouchEnd(): void {
    this.choose(Tab.season);
  }

  _onToggleMain2TouchEnd(): void {
    this.choose(Tab.dans);
  }

  _onToggleMain3TouchEnd(): void {
    this.choose(Tab.today);
  }

  _onToggleMain4TouchEnd(): void {
    this.choose(Tab.week);
  }
}

@component('pvpTopReward')
export class pvpTopReward extends ArenaReward {
  protected readonly arena = pvpTopHelper;
}

@component('pvpPeakReward')
export class pvpPeakReward extends ArenaReward {
  protected readonly arena = pvpPeakHelper;
}

/** The reward for reaching a dan level, in both arenas. */
@component('pvpTopRewardItem1')
export class pvpTopRewardItem1 extends ClaimRow<DanReward, Arena> {
  protected show(dan: DanReward): void {
    const { _imgLevel, _labLevelName, _btnReceive, _labReceive, _labNotComplete } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`${this.other!.kind.folder}img/${dan.icon}`, _imgLevel.$Sprite);
    _labLevelName.$i18nLabel.init(dan.name);
    this.showClaim(dan, [_btnReceive, _labReceive, _labNotComplete]);
    this.showRewards(dan.reward, dan.isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    this.other?.danLevelReward(this.data!.id);
  }
}

const FOUGHT = 1;

/** The reward for battles of the day, in both arenas. */
@component('pvpTopRewardItem3')
export class pvpTopRewardItem3 extends ClaimRow<DayReward, Arena> {
  protected show(goal: DayReward): void {
    const { _lab, _btnReceive, _labReceive, _labNotComplete } = this.$ui;
    _lab.$i18nLabel.init(goal.type === FOUGHT ? '5_pvptop_4' : '5_pvptop_5', [goal.num]);
    this.showClaim(goal, [_btnReceive, _labReceive, _labNotComplete]);
    this.showRewards(goal.reward, goal.isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    this.other?.challengeReward(this.data!);
  }
}
