import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { getActivityTime } from '@/core/Util';
import { Component, component, type Node } from '@/engine';

interface Words {
  str: string;
  params: TextParams;
}

export interface CountdownOptions {
  /** The text keys for days and hours, for hours and minutes, and for minutes and seconds. */
  keys?: readonly [days: string, hours: string, minutes: string];
  /** Other words than these. */
  words?(left: number): Words;
  /** The text key that stands there afterwards. */
  over?: string;
  /** Runs when the time is up, but not if it was up from the start. */
  ended?(): void;
}

/** "2 days 3 hours", as most activities say it. */
export const DAYS_LEFT = ['5_bossChallenge4', '5_bossChallenge5', '5_bossChallenge6'] as const;
/** "Opens in 2 days 3 hours". */
export const OPENS_IN = ['7_activity36', '7_activity37', '7_activity38'] as const;

/**
 * Keeps a label at the time that is left until a moment of the server's clock, in milliseconds. Another call for the
 * label takes the place of the first.
 *
 *     countdown(this.$ui._time, end, { keys: DAYS_LEFT, ended: () => this.node.destroy() });
 */
export function countdown(label: Node, end: number, options: CountdownOptions = {}): void {
  (label.getComponent(Countdown) ?? label.addComponent(Countdown)).until(end, options);
}

/** Reads the clock at every tick: timers stand still while the page sleeps or another tab is shown. */
@component('Countdown')
class Countdown extends Component {
  private end = 0;
  private options: CountdownOptions = {};
  private isOver = true;

  until(end: number, options: CountdownOptions): void {
    this.end = end;
    this.options = options;
    this.isOver = end <= Invoke.userData.getServerTime();
    this.show();
    if (this.isOver) this.unschedule(this.tick);
    else this.schedule(this.tick, 1);
  }

  onEnable(): void {
    if (!this.isOver) this.tick();
  }

  private tick(): void {
    this.isOver = this.end <= Invoke.userData.getServerTime();
    this.show();
    if (!this.isOver) return;
    this.unschedule(this.tick);
    this.options.ended?.();
  }

  private show(): void {
    const { keys, over, words = (left: number) => getActivityTime(left, keys) } = this.options;
    const left = Math.max(0, this.end - Invoke.userData.getServerTime());
    const { str, params } = this.isOver && over ? { str: over, params: [] } : words(left);
    this.node.$i18nLabel.init(str, params);
  }
}
