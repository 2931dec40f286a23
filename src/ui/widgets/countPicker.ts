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
  /** What it begins with; 1 if absent. */
  count?: number;
  /** What was typed is also what the buttons add and take away. */
  stepsAsTyped?: boolean;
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
    this.count = Math.min(count, max);
    this.step = 1;
    this.write(`${this.count}`);
  }

  /** Always one that can be picked: at least 1, unless there is none. */
  pick(count: number): void {
    const { max, picked } = this.data!;
    this.count = Math.min(Math.max(1, count), max);
    if (!this.$ui._editCount.$EditBox.isFocused) this.write(`${this.count}`);
    picked?.(this.count);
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
