import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, SLIDE } from '@/engine';
import '@/player/bag/itemIconPrefab';
import { Diza } from '@/ui/Diza';
import { openScreen } from '@/ui/openScreen';
import { TooltipText } from '@/ui/TooltipText';

const PATH = 'mainScene/prefabs/mainLinePrefab/newWorld/newWorldBuyPrefab';

interface Choice {
  id: number;
  /** The most that can be chosen. */
  num: number;
  buyCount?: number;
  /** Which entry asks. */
  index: number;
}

/** Asks how many of an item are to be handed in. */
@component('newWorldBuyPrefab')
export class newWorldBuyPrefab extends Diza {
  private data: Choice | null = null;
  private count = 0;

  static show(data: Choice): void {
    openScreen(PATH, 'Canvas', data);
  }

  setData(data: Choice): void {
    this.data = data;
  }

  start(): void {
    if (!this.data) return;
    const { _slider } = this.$ui;
    _slider.on(SLIDE, () => this.updateUseCount(Math.round(_slider.$Slider.progress * this.max)), this);
    this.updateItemIcon(this.data);
    this.updateUseCount(this.data.buyCount ?? this.min);
  }

  private get max(): number {
    return Math.floor(this.data?.num ?? 0);
  }

  private get min(): number {
    return Math.min(1, this.max);
  }

  private updateItemIcon({ id, num }: Choice): void {
    const { _itemIconPrefab, _name } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    _name.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    _name.$Label.color = hex(Invoke.Bag.GetColorValueById(id));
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
    if (this.count === 0) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    Invoke.Event.emit(EventKeyEnum.NEW_WORLD_RECOVERY, { buyCount: this.count, index: this.data!.index });
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
