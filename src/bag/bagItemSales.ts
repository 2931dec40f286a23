import { clamp } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { BagCard } from './BagCard';
import type { BagItem } from './BagManager';
import type { ItemAmount } from './ItemAmount';
import { UseType } from './itemKinds';
import type { itemSalesCount } from './itemSalesCount';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.bagItemSales_addSales]: [change: PickChange];
  }
}

/** How many of a record are picked for sale, by its key. */
export type Picks = Map<string, number>;

/** More or fewer of a record are picked, and what that adds to the proceeds. */
export interface PickChange {
  idAlias: string;
  addNum: number;
  sales: ItemAmount[];
}

/** That change for one record. */
export function changePick({ id, idAlias }: BagItem, addNum: number): PickChange {
  const sales = (Invoke.Bag.GetitemMoneyById(id) ?? []).map((price) => ({
    id: price.id,
    num: (Math.trunc(Number(price.num)) || 0) * addNum,
  }));
  return { idAlias, addNum, sales };
}

/** A record that can be sold; a tap picks it, and asks how many of them. */
@component('bagItemSales')
export class bagItemSales extends BagCard<BagItem, Picks> {
  protected show(record: BagItem): void {
    super.show(record);
    const { _select, _labSelect } = this.$ui;
    const count = this.countOf(record);
    _select.active = count > 0;
    _labSelect.$Label.string = `${count}/${record.num}`;
  }

  private countOf({ idAlias }: BagItem): number {
    return this.other?.get(idAlias) ?? 0;
  }

  protected showCount(id: number, num: number): void {
    if (Invoke.Bag.GetUseTypeById(id) === UseType.heroPiece) this.showPieces(id, num, 1);
    else super.showCount(id, num);
  }

  private setSalesCount(record: BagItem, count: number): void {
    const most = Invoke.Bag.getItemCount(record.id, record.idAlias);
    this.addSalesCount(record, clamp(count, 0, most) - this.countOf(record));
  }

  private addSalesCount(record: BagItem, addNum: number): void {
    if (addNum) Invoke.Event.emit(EventKeyEnum.bagItemSales_addSales, changePick(record, addNum));
  }

  _onImgColorTouchEnd(): void {
    const record = this.data!;
    this.setSalesCount(record, 1);
    if (record.num <= 1) return;
    // By then the cell may show another record.
    const choose = (count: number): void => {
      if (this.isValid) this.setSalesCount(record, count);
    };
    openScreen<itemSalesCount>('mainScene/prefabs/bagPrefab/itemSalesCount', 'Canvas', record, choose);
  }

  _onBtnMinusTouchEnd(): void {
    this.setSalesCount(this.data!, 0);
  }
}
