import { component, EditEvent } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $countPicker: countPicker;
  }
}

interface Range {
  /** The most that can be picked; of 0 nothing can. */
  max: number;
  /** What it begins with; 1 if absent. A later range keeps what the player has picked, as far as it goes. */
  count?: number;
  /** What was typed is also what the buttons add and take away. */
  stepsAsTyped?: boolean;
  /** Also hears what it begins with. */
  picked?(count: number): void;
}

/**
 * Lets the player pick how many, by steps or by typing. The kit has it as `CountPicker`.
 *
 *     this.$ui._countPicker.$countPicker.setData({ max: owned });
 *     buy(this.$ui._countPicker.$countPicker.count);
 */
@component('countPicker')
export class countPicker extends DizaView<Range> {
  count = 0;
  private step = 1;
  private hasPicked = false;

  start(): void {
    const { _editCount } = this.$ui;
    // What is typed takes the place of the old count, which otherwise would have to be deleted first.
    _editCount.on(EditEvent.Began, () => this.write(''), this);
    _editCount.on(EditEvent.Changed, () => this.read(), this);
    _editCount.on(EditEvent.Ended, () => this.write(`${this.count}`), this);
    super.start();
  }

  protected show({ max, count = 1 }: Range): void {
    this.$ui._labMax.$Label.string = `/${max}`;
    if (this.hasPicked) this.pick(this.count);
    else this.take(Math.min(count, max));
  }

  /** Forgets what the player has picked. */
  beginAnew(): void {
    this.hasPicked = false;
    this.step = 1;
  }

  /** Always one that can be picked: at least 1, unless there is none. */
  pick(count: number): void {
    this.hasPicked = true;
    this.take(Math.min(Math.max(1, count), this.data!.max));
  }

  private take(count: number): void {
    this.count = count;
    if (!this.$ui._editCount.$EditBox.isFocused) this.write(`${count}`);
    this.data!.picked?.(count);
  }

  private read(): void {
    const typed = this.$ui._editCount.$EditBox.string;
    if (!typed) return;
    this.pick(Number(typed.replace(/\D/g, '')));
    if (this.data!.stepsAsTyped) this.step = this.count;
  }

  private write(text: string): void {
    this.$ui._editCount.$EditBox.string = text;
  }

  _onBtnMinTouchEnd(): void {
    this.pick(1);
  }

  _onBtnMinusTouchEnd(): void {
    this.pick(this.count - this.step);
  }

  _onBtnPlusTouchEnd(): void {
    this.pick(this.count + this.step);
  }

  _onBtnMaxTouchEnd(): void {
    this.pick(this.data!.max);
  }
}
