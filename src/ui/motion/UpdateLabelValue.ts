/*
 * Counts from one whole percentage to another over a given time: `playUpdateValue` sets the range
 * and restarts the clock, and each `update` advances it and writes label and bar, until the end
 * value is shown.
 */
import { component, Label, type ProgressBar } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $UpdateLabelValue: UpdateLabelValue;
  }
}

/**
 * A label that counts a percentage, with a progress bar that follows it.
 *
 *     node.$UpdateLabelValue.playUpdateValue(80, 50, 60);
 */
@component('UpdateLabelValue')
export class UpdateLabelValue extends Label {
  static readonly settings = [...Label.settings, 'progressBar'];

  progressBar: ProgressBar | null = null;
  private from = 0;
  private to = 0;
  private elapsed = 0;
  private duration = 0;
  private hasSettled = false;

  playUpdateValue(from: number, to: number, seconds: number): void {
    this.from = from;
    this.to = to;
    this.elapsed = 0;
    this.duration = seconds;
    this.hasSettled = false;
    this.string = `${seconds === 0 ? to : from}`;
  }

  /**
   * A duration of 0 settles here before anything is divided by it.
   */
  update(seconds: number): void {
    if (this.hasSettled) return;
    if (this.elapsed >= this.duration) {
      this.hasSettled = true;
      this.show(this.to);
      return;
    }
    this.elapsed = Math.min(this.elapsed + seconds, this.duration);
    // From 80 to 50 in 60 seconds, 30 seconds give 80 + floor(0.5 × -30) = 65.
    this.show(this.from + Math.floor((this.elapsed / this.duration) * (this.to - this.from)));
  }

  private show(value: number): void {
    this.string = `${value}%`;
    // Counting down, the bar follows the number; counting up, it stands at the target from the
    // start.
    if (this.progressBar) this.progressBar.progress = Math.max(value, this.to) / 100;
  }
}
