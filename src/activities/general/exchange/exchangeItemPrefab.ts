import { component } from '@/engine';
import type { ExchangeGood } from './limitTimeExchangeHelper';
import { limitTimeExchangeItem } from './limitTimeExchangeItem';

/** A good that has no price any more once it is gone. */
@component('exchangeItemPrefab')
export class exchangeItemPrefab extends limitTimeExchangeItem {
  protected show(good: ExchangeGood): void {
    super.show(good);
    this.$ui._img_price.active = !this.$ui._img_itemNo.active;
  }
}
