import { SLIDE } from '@/engine';
import { Popup } from './Popup';

/**
 * The base of dialogs that ask how much, step by step or with a slider; the kit has their controls as `Steps`.
 *
 *     start() { super.start(); this.offer(left); }
 *     protected showCount(count: number) { this.$ui._labPrice.$Label.string = `${PRICE * count}`; }
 */
export abstract class StepDialog extends Popup {
  protected buyCount = 0;
  private minCount = 0;
  private maxCount = 0;

  start(): void {
    this.$ui._slider?.on(SLIDE, this.onEventSlide, this);
  }

  /** So many steps can be chosen. It begins with one, if there is any, and later keeps what the player has chosen. */
  protected offer(steps: number): void {
    this.maxCount = steps;
    this.minCount = Math.min(1, steps);
    this.pick(this.buyCount);
  }

  private pick(count: number): void {
    this.buyCount = Math.min(this.maxCount, Math.max(this.minCount, count));
    const { _progressBar, _slider } = this.$ui;
    const share = this.maxCount ? this.buyCount / this.maxCount : 0;
    if (_progressBar) _progressBar.$ProgressBar.progress = share;
    if (_slider) _slider.$Slider.progress = share;
    this.showCount(this.buyCount);
  }

  protected abstract showCount(count: number): void;

  private onEventSlide(): void {
    this.pick(Math.round(this.$ui._slider.$Slider.progress * this.maxCount));
  }

  _onBtnMinTouchEnd(): void {
    this.pick(this.minCount);
  }

  _onBtnSubTouchEnd(): void {
    this.pick(this.buyCount - 1);
  }

  _onBtnAddTouchEnd(): void {
    this.pick(this.buyCount + 1);
  }

  _onBtnMaxTouchEnd(): void {
    this.pick(this.maxCount);
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
