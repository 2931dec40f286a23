import { clamp } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { followCounts } from '@/core/followCounts';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex, type Node, SLIDE } from '@/engine';
import '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { Diza } from '@/ui/screens/Diza';
import { type CountDeal, dealOf, type Gain } from './countDeals';
import './levelDeals';

const ENOUGH = hex('#b9df1b');
const SHORT = hex('#ff3131');
/** Levels can also be taken ten at a time. */
const STEP = 10;

/** Asks how much of something to buy or sell, with a slider or by steps; see `countDeal`. */
@component('warOrderBuyPrefab')
export class warOrderBuyPrefab extends Diza {
  private deal!: CountDeal;
  private buyCount = 1;

  setData(mode: string, data: unknown, activityId?: number): void {
    const deal = dealOf(mode, data, activityId);
    if (deal) this.deal = deal;
    else this.node.destroy();
  }

  start(): void {
    const { _slider1, _itemNumGold, _tradeCount, _buyLb, _progressLayer, _btnMin, _btnMax, _btnMax1 } = this.$ui;
    const { coin, buyCoins, fill, button, levels } = this.deal;
    _slider1.on(SLIDE, this.onEventSlide1, this);
    _itemNumGold.$itemNum.setData({ id: coin, cbClick: buyCoins });
    _tradeCount.active = fill !== undefined;
    if (fill) _tradeCount.$i18nLabel.init('7_trade22', [fill()]);
    if (button) _buyLb.$i18nLabel.init(button);
    _progressLayer.active = _btnMin.active = _btnMax.active = levels !== undefined;
    _btnMax1.active = !levels;
    followCounts(this.node, () => this.updateChangeUI(this.buyCount));
  }

  private updateChangeUI(count: number): void {
    this.buyCount = clamp(count, 1, Math.max(1, this.deal.range));
    const { _icon, _iconName, _count, _icon2, _iconName2, _count2, _slider1, _progressBar1 } = this.$ui;
    const [give, get] = this.deal.amounts(this.buyCount);
    showAmount(give, _icon, _iconName, _count);
    showAmount(get, _icon2, _iconName2, _count2);
    const isShort = give.id === this.deal.coin && Invoke.Bag.getItemCount(give.id) < give.num;
    _count.$Label.color = isShort ? SHORT : ENOUGH;
    const share = this.deal.range > 0 ? this.buyCount / this.deal.range : 0;
    _slider1.$Slider.progress = _progressBar1.$ProgressBar.progress = Math.min(1, share);
    if (this.deal.levels) this.showLevels(this.deal.levels);
  }

  /** Where the bought levels lead. */
  private showLevels({ now, top }: { now: number; top: number }): void {
    const { _nowLev, _nextLev, _num, _nowProgress, _addProgress } = this.$ui;
    const next = Math.min(top, now + this.buyCount);
    _nowLev.$Label.string = `${now}`;
    _nextLev.$Label.string = `${next}`;
    _num.$i18nLabel.string = `${now}<color=#ffa53d>+${next - now}</color>/${top}`;
    _nowProgress.$ProgressBar.progress = now / top;
    _addProgress.$ProgressBar.progress = next / top;
  }

  private onEventSlide1(): void {
    this.updateChangeUI(Math.round(this.$ui._slider1.$Slider.progress * this.deal.range));
  }

  _onBtnSub1TouchEnd(): void {
    this.updateChangeUI(this.buyCount - 1);
  }

  _onBtnAdd1TouchEnd(): void {
    this.updateChangeUI(this.buyCount + 1);
  }

  _onBtnMinTouchEnd(): void {
    this.updateChangeUI(this.buyCount - STEP);
  }

  _onBtnMaxTouchEnd(): void {
    this.updateChangeUI(this.buyCount + STEP);
  }

  _onBtnMax1TouchEnd(): void {
    this.updateChangeUI(this.deal.most());
  }

  _onBuyTouchEnd(): void {
    this.deal.confirm(this.buyCount, () => this.close());
  }

  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}

function showAmount(amount: ItemAmount | Gain, icon: Node, name: Node, count: Node): void {
  if ('picture' in amount) Invoke.Loader.loadSpriteFrame(amount.picture, icon.$Sprite);
  else showItemPicture(icon.$Sprite, amount.id);
  name.$i18nLabel.init('picture' in amount ? amount.name : Invoke.Bag.GetNameById(amount.id));
  count.$Label.string = `${amount.num}`;
}
