import { type AmountChoice, AmountDialog } from '@/bag/AmountDialog';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { writeAmounts } from '@/bag/writePrice';
import { DIAMOND } from '@/core/currency';
import { component } from '@/engine';
import { collectBuildHelper } from './collectBuildHelper';

interface Purchase extends AmountChoice {
  packId: number;
  /** Of one, in diamonds. */
  price: number;
}

/** Asks how many of a pack the player wants. */
@component('collectBuildGiftBuy')
export class collectBuildGiftBuy extends AmountDialog<Purchase> {
  updateUseCount(count: number): void {
    super.updateUseCount(count);
    writeAmounts(this.$ui._richtext, '3_buySysShop1', [{ id: DIAMOND, num: this.data!.price * this.count }]);
  }

  protected choose(num: number): void {
    const { packId, price } = this.data!;
    if (itemInfoPrefab.checkCountShow([{ id: DIAMOND, num: price * num }])) return;
    collectBuildHelper.buyPack({ packId, num }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.node.destroy();
    });
  }
}
