import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/ui/widgets/countPicker';
import { Diza } from '@/ui/screens/Diza';
import { BAG_TYPE_NAMES, type BagItem } from './BagManager';
import { showItemCount, showItemHead } from './itemHead';

/** Asks how many of a record to sell. */
@component('itemSalesCount')
export class itemSalesCount extends Diza {
  private record?: BagItem;
  private choose?: (count: number) => void;

  setData(record: BagItem, choose: (count: number) => void): void {
    this.record = record;
    this.choose = choose;
  }

  start(): void {
    if (!this.record) return;
    const { id, idAlias } = this.record;
    showItemHead(this.$ui, this.record, BAG_TYPE_NAMES[Invoke.Bag.GetBagtypeById(id) ?? 0]);
    followCounts(this.node, () => {
      const max = Invoke.Bag.getItemCount(id, idAlias);
      showItemCount(this.$ui, id, max);
      this.$ui._countPicker.$countPicker.setData({ max });
    });
  }

  _onBtnOkTouchEnd(): void {
    this.choose?.(this.$ui._countPicker.$countPicker.count);
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
