import { Invoke } from '@/core/services';
import { hex, SLIDE } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import './BagManager';
import './itemIconPrefab';

export interface AmountChoice {
  id: number;
  /** The most that can be chosen, unless the dialog reckons it by itself; else all that the player has. */
  num?: number;
  /** How much of it one purchase brings; without it the icon shows the most. */
  amount?: number;
  /** What it begins with; 1 if absent. */
  buyCount?: number;
}

/** The base of dialogs that ask for an amount of an item, by steps or with a slider. Their look is the kit's. */
export abstract class AmountDialog<T extends AmountChoice = AmountChoice> extends PopupView<T> {
  protected count = 0;

  /** The player has confirmed the count. */
  protected abstract choose(count: number): void;

  start(): void {
    const { _slider, _buy } = this.$ui;
    _buy.awaitsRest = true;
    _slider.on(SLIDE, () => this.updateUseCount(Math.round(_slider.$Slider.progress * this.max)), this);
    super.start();
  }

  protected show({ id, amount = this.max, buyCount = 1 }: T): void {
    const { _itemIconPrefab, _name } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, num: amount, isClickShowInfo: true });
    _name.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    _name.$Label.color = hex(Invoke.Bag.GetColorValueById(id, true));
    this.updateUseCount(this.count || buyCount);
  }

  /** It can change while the dialog is open. */
  protected get most(): number {
    const { id, num } = this.data!;
    return num ?? Invoke.Bag.getPropertyCount(id);
  }

  private get max(): number {
    return Math.floor(this.most);
  }

  private get min(): number {
    return Math.min(1, this.max);
  }

  updateUseCount(count: number): void {
    this.count = Math.max(this.min, Math.min(this.max, count));
    const { _num, _progressBar, _slider } = this.$ui;
    _num.$Label.string = `${this.count}`;
    _progressBar.$ProgressBar.progress = _slider.$Slider.progress = this.max > 0 ? this.count / this.max : 0;
  }

  _onBtnMinTouchEnd(): void {
    this.updateUseCount(this.min);
  }

  _onBtnMinusTouchEnd(): void {
    this.updateUseCount(this.count - 1);
  }

  _onBtnPlusTouchEnd(): void {
    this.updateUseCount(this.count + 1);
  }

  _onBtnMaxTouchEnd(): void {
    this.updateUseCount(this.max);
  }

  _onBuyTouchEnd(): void {
    this.choose(this.count);
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
