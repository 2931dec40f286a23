import { clamp } from 'es-toolkit';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex, type Node, SLIDE } from '@/engine';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import '@/player/bag/itemNum';
import { showItemPicture } from '@/player/bag/itemPicture';
import { Diza } from '@/ui/Diza';
import { type CountDeal, dealOf } from './countDeals';

const ENOUGH = hex('#b9df1b');
const SHORT = hex('#ff3131');

/** Asks how much of something to buy or sell, with a slider or by steps; see `countDeal`. */
@component('warOrderBuyPrefab')
export class warOrderBuyPrefab extends Diza {
  private deal!: CountDeal;
  private buyCount = 1;

  setData(mode: string, data: unknown): void {
    this.deal = dealOf(mode, data)!;
  }

  start(): void {
    const { _slider1, _itemNumGold, _tradeCount, _buyLb } = this.$ui;
    const { coin, buyCoins, fill, button } = this.deal;
    _slider1.on(SLIDE, this.onEventSlide1, this);
    _itemNumGold.$itemNum.setData({ id: coin, cbClick: buyCoins });
    _tradeCount.$i18nLabel.init('7_trade22', [fill()]);
    if (button) _buyLb.$i18nLabel.init(button);
    this.updateChangeUI(1);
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

function showAmount({ id, num }: ItemAmount, icon: Node, name: Node, count: Node): void {
  showItemPicture(icon.$Sprite, id);
  name.$i18nLabel.init(Invoke.Bag.GetNameById(id));
  count.$Label.string = `${num}`;
}
