/*
 * Shows one offered unit and turns touches into SIMULATE_SELECT events. The card never changes the
 * picks itself: simulatePrefab handles the event and sends the new picks to the cards with
 * SIMULATE_ALL, and only then does the selection mark change. A timer begun on touch start
 * separates a long press from a tap.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { inFront } from '@/ui/screens/inFront';
import '@/units/cells/heroItemPrefab';
import type { ArenaHero } from './simulateHelper';
import { canPick, type Picks } from './startPick';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** With "touch" the unit is only explained. */
    [EventKeyEnum.SIMULATE_SELECT]: [group: number, index: number, isSelected: boolean, touch?: 'touch'];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $simulateHeroItemPrefab: simulateHeroItemPrefab;
  }
}

/** Seconds. */
const LONG_PRESS = 0.5;

/** A unit with which a run can begin: a tap picks it, a long press explains it. */
@component('simulateHeroItemPrefab')
export class simulateHeroItemPrefab extends Diza {
  private hero: ArenaHero | null = null;
  /**
   * Group and index both count from 0 and together tell the panel which unit is meant.
   */
  private group = 0;
  private index = 0;
  /**
   * The last picks received, by group; empty until the first SIMULATE_ALL.
   */
  private picks: Picks = [];
  private isExplained = false;

  setData(hero: ArenaHero, group: number, index: number, _activityId: number): void {
    [this.hero, this.group, this.index] = [hero, group, index];
    // Before start nothing is drawn; start draws the data that was set earlier.
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.SIMULATE_ALL, inFront(this, this.showAll), this);
    this.updateUI();
  }

  private get isSelected(): boolean {
    return this.picks[this.group]?.includes(this.hero!.id) ?? false;
  }

  showAll(_: unknown, _total: number, picks: Picks): void {
    this.picks = picks;
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.hero) return;
    const { id, star, level: lv } = this.hero;
    this.$ui._heroItemPrefab.$heroItemPrefab.setData({ id, star, lv, isShowName: true });
    this.$ui._select.active = this.isSelected;
  }

  _onBtnTouchStart(): void {
    this.isExplained = false;
    this.scheduleOnce(this.explain, LONG_PRESS);
  }

  _onBtnTouchCancel(): void {
    this._onBtnTouchEnd();
  }

  _onBtnTouchEnd(): void {
    // Stops the pending timer, so that a short tap is not followed by an explanation. If the timer
    // has already fired, isExplained keeps the release from also changing the pick.
    this.unschedule(this.explain);
    if (this.isExplained || !this.hero) return;
    // False both for taking a unit back and for one that canPick refuses. In the second case the
    // panel removes an id that is not there, so the picks stay as they were.
    const select = !this.isSelected && canPick(this.picks, this.group, this.hero.id);
    Invoke.Event.emit(EventKeyEnum.SIMULATE_SELECT, this.group, this.index, select);
  }

  private explain(): void {
    this.isExplained = true;
    Invoke.Event.emit(EventKeyEnum.SIMULATE_SELECT, this.group, this.index, this.isSelected, 'touch');
  }
}
