import { Invoke } from '@/core/services';
import { component, rgba, SLIDE } from '@/engine';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { pvpQualifyingHelper, qualifyingConfig } from './pvpQualifyingHelper';

const PREFAB = 'mainScene/prefabs/pvpQualifying/pvpQualifyingBuy';
const ENOUGH = rgba(185, 223, 27);
const SHORT = rgba(255, 0, 0);

/** Sells further challenges, as many as the player's VIP level allows. */
@component('pvpQualifyingBuy')
export class pvpQualifyingBuy extends Popup {
  private readonly buy_num_cost: ItemAmount = qualifyingConfig('buy_num_cost')[0] ?? { id: 0, num: 0 };
  private buyCount = 0;
  private minCount = 0;
  private maxCount = 0;

  static show(): void {
    openScreen(PREFAB, 'Canvas');
  }

  start(): void {
    this.$ui._slider.on(SLIDE, this.onEventSlide, this);
    this.updateUI();
  }

  updateUI(): void {
    const { _labEnableBuyCount, _icon, _num } = this.$ui;
    const { id, num } = this.buy_num_cost;
    const left = pvpQualifyingHelper.getLeaveBuyCount();
    const most = pvpQualifyingHelper.getMaxEnableBuyCount();
    _labEnableBuyCount.$i18nLabel.init('5_pvpQualifying28', [Invoke.userData.getVip().vip, left, most]);
    const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img');
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, _icon.$Sprite);
    const owned = Invoke.Bag.getPropertyCount(id);
    _num.$Label.string = String(owned);
    _num.$Label.color = owned < num ? SHORT : ENOUGH;
    this.maxCount = Math.min(left, num ? Math.floor(owned / num) : left);
    this.minCount = Math.min(1, this.maxCount);
    this.pick(this.minCount);
  }

  private pick(count: number): void {
    this.buyCount = Math.min(this.maxCount, Math.max(this.minCount, count));
    const { _labMax, _labTitle, _progressBar, _slider } = this.$ui;
    _labMax.$Label.string = `/${this.buy_num_cost.num * this.buyCount}`;
    _labTitle.$i18nLabel.init('5_pvpQualifying27', [this.buyCount]);
    const share = this.maxCount ? this.buyCount / this.maxCount : 0;
    _progressBar.$ProgressBar.progress = _slider.$Slider.progress = share;
  }

  onEventSlide(): void {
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

  _onBtnBetTouchEnd(): void {
    if (this.buyCount === 0) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    pvpQualifyingHelper.buyTicket(this.buyCount, () => {
      if (!this.isValid) return;
      TooltipText.i18nShow('5_pvpQualifying30');
      this.node.destroy();
    });
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
