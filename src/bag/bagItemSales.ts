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
  private get count(): number {
    return this.other?.get(this.data!.idAlias) ?? 0;
  }

  protected show(record: BagItem): void {
    super.show(record);
    this.showPicked();
  }

  protected showCount(id: number, num: number): void {
    if (Invoke.Bag.GetUseTypeById(id) === UseType.heroPiece) this.showPieces(id, num, 1);
    else super.showCount(id, num);
  }

  private showPicked(): void {
    const { _select, _labSelect } = this.$ui;
    _select.active = this.count > 0;
    _labSelect.$Label.string = `${this.count}/${this.data!.num}`;
  }

  setSalesCount(count: number): void {
    this.addSalesCount(clamp(count, 0, this.data!.num) - this.count);
  }

  private addSalesCount(addNum: number): void {
    if (!addNum) return;
    Invoke.Event.emit(EventKeyEnum.bagItemSales_addSales, changePick(this.data!, addNum));
    this.showPicked();
  }

  _onImgColorTouchEnd(): void {
    const record = this.data!;
    this.setSalesCount(1);
    if (record.num <= 1) return;
    const choose = (count: number): void => {
      // By now the cell may show another record.
      if (this.isValid && this.data?.idAlias === record.idAlias) this.setSalesCount(count);
    };
    openScreen<itemSalesCount>('mainScene/prefabs/bagPrefab/itemSalesCount', 'Canvas', record, choose);
  }

  _onBtnMinusTouchEnd(): void {
    this.setSalesCount(0);
  }
}
