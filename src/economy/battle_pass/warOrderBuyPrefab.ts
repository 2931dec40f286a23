import { clamp } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex, type Node, SLIDE } from '@/engine';
import '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { Popup } from '@/ui/screens/Popup';
import { type CountDeal, dealOf, type Gain } from './countDeals';
import './levelDeals';

const ENOUGH = hex('#b9df1b');
const SHORT = hex('#ff3131');
/** Levels can also be taken ten at a time. */
const STEP = 10;

/** Asks how much of something to buy or sell, with a slider or by steps; see `countDeal`. */
@component('warOrderBuyPrefab')
export class warOrderBuyPrefab extends Popup {
  private makeDeal: () => CountDeal | undefined = () => undefined;
  private period: string | undefined;
  private buyCount = 1;

  setData(mode: string, data: unknown, activityId?: number): void {
    this.makeDeal = () => dealOf(mode, data, activityId);
    this.period = this.makeDeal()?.period;
  }

  start(): void {
    this.$ui._slider1.on(SLIDE, this.onEventSlide1, this);
    this.$ui._buy.awaitsRest = true;
    this.updateUI();
  }

  protected updateUI(): void {
    this.whileOpen((deal) => this.show(deal));
  }

  private whileOpen(act: (deal: CountDeal) => void): void {
    const deal = this.makeDeal();
    if (deal && deal.period === this.period) act(deal);
    else this.node.destroy();
  }

  private show({ coin, buyCoins, fill, button, levels, range, amounts }: CountDeal): void {
    const { _itemNumGold, _tradeCount, _buyLb, _progressLayer, _btnMin, _btnMax, _btnMax1 } = this.$ui;
    _itemNumGold.$itemNum.setData({ id: coin, cbClick: buyCoins });
    _tradeCount.active = fill !== undefined;
    if (fill) _tradeCount.$i18nLabel.init('7_trade22', [fill()]);
    if (button) _buyLb.$i18nLabel.init(button);
    _progressLayer.active = _btnMin.active = _btnMax.active = levels !== undefined;
    _btnMax1.active = !levels;
    this.buyCount = clamp(this.buyCount, 1, Math.max(1, range));
    const { _icon, _iconName, _count, _icon2, _iconName2, _count2, _slider1, _progressBar1 } = this.$ui;
    const [give, get] = amounts(this.buyCount);
    showAmount(give, _icon, _iconName, _count);
    showAmount(get, _icon2, _iconName2, _count2);
    const isShort = give.id === coin && Invoke.Bag.getItemCount(give.id) < give.num;
    _count.$Label.color = isShort ? SHORT : ENOUGH;
    const share = range > 0 ? this.buyCount / range : 0;
    _slider1.$Slider.progress = _progressBar1.$ProgressBar.progress = Math.min(1, share);
    if (levels) this.showLevels(levels);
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

  private choose(count: number): void {
    this.buyCount = count;
    this.updateUI();
  }

  private onEventSlide1(): void {
    this.whileOpen(({ range }) => this.choose(Math.round(this.$ui._slider1.$Slider.progress * range)));
  }

  _onBtnSub1TouchEnd(): void {
    this.choose(this.buyCount - 1);
  }

  _onBtnAdd1TouchEnd(): void {
    this.choose(this.buyCount + 1);
  }

  _onBtnMinTouchEnd(): void {
    this.choose(this.buyCount - STEP);
  }

  _onBtnMaxTouchEnd(): void {
    this.choose(this.buyCount + STEP);
  }

  _onBtnMax1TouchEnd(): void {
    this.whileOpen((deal) => this.choose(deal.most()));
  }

  _onBuyTouchEnd(): void {
    this.whileOpen((deal) => deal.confirm(this.buyCount, () => this.close()));
  }

  @isComponentValid()
  private close(): void {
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
