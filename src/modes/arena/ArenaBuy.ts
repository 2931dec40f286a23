import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component, rgba, SLIDE } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

const ENOUGH = rgba(185, 223, 27);
const SHORT = rgba(255, 0, 0);

/** Sells tickets for an arena; each costs more than the one before. */
abstract class ArenaBuy extends Popup {
  protected abstract readonly arena: Arena;
  protected buyCount = 0;
  private minCount = 0;
  protected maxCount = 0;

  start(): void {
    this.updateUI();
  }

  private get owned(): number {
    return Invoke.Bag.getPropertyCount(this.arena.getPrice(1).id);
  }

  updateUI(): void {
    const { _labEnableBuyCount, _icon, _num } = this.$ui;
    const { vipLevelBuyCount } = this.arena.getVipBuyInfo();
    _labEnableBuyCount.$i18nLabel.init('5_pvpTop59', [Invoke.userData.getVip().vip, vipLevelBuyCount]);
    const picture = Invoke.Config.getRowAttr('item', 'id', this.arena.getPrice(1).id, 'img');
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, _icon.$Sprite);
    _num.$Label.string = CoinTool.carry(this.owned);
    this.maxCount = this.getMaxBuyCountByBagCount();
    this.minCount = Math.min(1, this.maxCount);
    this.pick(this.minCount);
  }

  /** As many as the player can pay and may buy. */
  getMaxBuyCountByBagCount(): number {
    const { owned } = this;
    let count = this.arena.getVipBuyInfo().vipLevelBuyCount;
    while (count > 0 && this.arena.getPrice(count).num > owned) count--;
    return count;
  }

  protected pick(count: number): void {
    this.buyCount = Math.max(this.minCount, Math.min(this.maxCount, count));
    const { num } = this.arena.getPrice(this.buyCount);
    this.$ui._num.$Label.color = this.owned < num ? SHORT : ENOUGH;
    this.$ui._labMax.$Label.string = `/${num}`;
    this.$ui._labTitle.$i18nLabel.init('5_pvpTop53', [this.buyCount]);
    this.showCount();
  }

  protected abstract showCount(): void;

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
    this.arena.buyTicket(this.buyCount, () => {
      if (!this.isValid) return;
      TooltipText.i18nShow('5_pvpQualifying30');
      this.node.destroy();
    });
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}

@component('pvpTopBuy')
export class pvpTopBuy extends ArenaBuy {
  protected readonly arena = pvpTopHelper;

  protected showCount(): void {
    this.$ui._buyNum.$Label.string = String(this.buyCount);
  }
}

@component('pvpPeakBuy')
export class pvpPeakBuy extends ArenaBuy {
  protected readonly arena = pvpPeakHelper;

  start(): void {
    this.$ui._slider.on(SLIDE, this.onEventSlide, this);
    super.start();
  }

  protected showCount(): void {
    const { _progressBar, _slider } = this.$ui;
    _progressBar.$ProgressBar.progress = _slider.$Slider.progress = this.maxCount ? this.buyCount / this.maxCount : 0;
  }

  onEventSlide(): void {
    this.pick(Math.round(this.$ui._slider.$Slider.progress * this.maxCount));
  }
}
