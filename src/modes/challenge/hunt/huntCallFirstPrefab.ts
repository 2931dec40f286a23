/*
 * Lets the player choose exactly as many first recruits as the settings ask for. The chosen ids
 * are the only state that changes: a tap on a candidate arrives as an event, toggle replaces the
 * list, and updateUI redraws marks, count and button from it. Confirming leads to end, which
 * announces the end of the choice, closes the screen and shows the recruits.
 */
import { sample, without } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { FullScreen } from '@/ui/screens/FullScreen';
import './huntCallFirstItemPrefab';
import { huntData, huntNumber } from './huntData';
import { huntNet } from './huntNet';
import { huntRedHelper } from './huntRedHelper';
import { huntRules } from './huntRules';

/** The first recruits of a period: the player chooses some of those who are offered. */
@component('huntCallFirstPrefab')
export class huntCallFirstPrefab extends FullScreen {
  private readonly limit = huntNumber('first_call_num');
  /**
   * Read once when the component is created, so the offers stay the same while the screen is open;
   * without a record there are none.
   */
  private readonly offered = huntData.getHuntInfo()?.firstCallHeroArr ?? [];
  private chosen: readonly number[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.HUNT_FIRST_CALL_SELECT, this.toggle, this);
    // One candidate is chosen at random to begin with. The check keeps an empty offer from putting
    // undefined among the ids.
    if (this.offered.length > 0) this.chosen = [sample(this.offered)];
    this.updateUI();
  }

  private toggle(heroId: number): void {
    // With a limit of 3 and three chosen, a tap on a fourth changes nothing; one of the three must
    // be tapped off first.
    if (this.chosen.includes(heroId)) this.chosen = without(this.chosen, heroId);
    else if (this.chosen.length < this.limit) this.chosen = [...this.chosen, heroId];
    this.updateUI();
  }

  private get isComplete(): boolean {
    return this.chosen.length === this.limit;
  }

  protected updateUI(): void {
    const { _tip, _count, _list, _btnConfirm } = this.$ui;
    _tip.$i18nLabel.init('9_hunt_57', [this.limit]);
    _count.$i18nLabel.init('9_hunt_58', [this.chosen.length, this.limit]);
    const offers = this.offered.map((heroId) => ({ heroId, isSelect: this.chosen.includes(heroId) }));
    _list.$ScrollViewE.setScrollviewDatas(offers);
    GrayTool.enableButton(_btnConfirm, this.isComplete);
  }

  /** Behind it lies a hunt that can't begin yet. */
  override _onBtnBackTouchEnd(): void {
    this._onBtnHomeTouchEnd();
  }

  _onBtnConfirmTouchEnd(): void {
    // Held apart, so that the recruits shown are those that were sent even if another tap replaces
    // the list before the answer.
    const { chosen } = this;
    if (!this.isComplete) return;
    // An earlier choice may have counted although its answer was lost.
    if (huntData.getIsEnabledFirstCall()) this.end(Object.keys(huntData.getHuntInfo()!.heroMap).map(Number));
    else huntNet.firstHeroCall(chosen, () => this.end(chosen));
  }

  @isComponentValid()
  private end(recruits: readonly number[]): void {
    huntRedHelper.resetChallengeRed();
    Invoke.Event.emit(EventKeyEnum.HUNT_FIRST_CALL_END);
    this.node.destroy();
    huntRules.showCommonGetHerosView(recruits);
  }
}
