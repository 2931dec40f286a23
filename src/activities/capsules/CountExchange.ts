import { isEqual } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import '@/bag/itemIconPrefab';
import '@/ui/widgets/countPicker';
import { DizaView } from '@/ui/screens/DizaView';
import '@/fleet/reinforce/reinforceItemIconPrefab';

/** Gold is spent without a look at what is there. */
const GOLD = 2;

export interface Exchange {
  cost: ItemAmount;
  item: ItemAmount;
  /** How often it can still be made, `Infinity` without a limit. */
  left: number;
}

/** The base of rows that exchange an item for another, as often as the player picks. The kit has it as `ExchangeRow`. */
export abstract class CountExchange<T> extends DizaView<T, number> {
  protected abstract getExchange(data: T): Exchange;
  protected abstract exchange(data: T, count: number): void;

  override setData(data: T, ...more: [index?: number, datas?: readonly T[], other?: number | null]): void {
    if (!isEqual(data, this.data)) this.beginAnew();
    super.setData(data, ...more);
  }

  /** The next exchange is asked for anew. */
  protected beginAnew(): void {
    this.$ui._countPicker.$countPicker.beginAnew();
  }

  protected show(data: T): void {
    const { cost, left } = this.getExchange(data);
    const { _countPicker, _btn, _btn1, _labLimitBuy } = this.$ui;
    const payable = Math.floor(Invoke.Bag.getPropertyCount(cost.id) / cost.num);
    const max = Math.max(1, Math.min(payable, left));
    _countPicker.$countPicker.setData({ max, stepsAsTyped: true, picked: (count) => this.showCount(count) });
    _btn1.active = left === 0;
    _btn.awaitsRest = _btn.active = left > 0;
    _labLimitBuy.active = Number.isFinite(left);
    if (_labLimitBuy.active) _labLimitBuy.$i18nLabel.init('4_activity21', [left]);
  }

  private showCount(count: number): void {
    const { cost, item } = this.getExchange(this.data!);
    const owned = Invoke.Bag.getPropertyCount(cost.id);
    const num = cost.num * count;
    const both = cost.id === GOLD ? {} : { num1: owned, num2: num };
    this.$ui._reinforceItemIconPrefab.$reinforceItemIconPrefab.setData({ id: cost.id, num, red: owned < num, ...both });
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: item.id, num: item.num * count, isClickShowInfo: true });
  }

  _onBtnTouchEnd(): void {
    this.exchange(this.data!, this.$ui._countPicker.$countPicker.count);
  }
}
