import { component } from '@/engine';
import { AmountDialog } from '@/player/bag/AmountDialog';
import { DIAMOND } from '@/player/bag/currency';
import { getItems } from '@/player/bag/getItems';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { itemInfoPrefab } from '@/player/bag/itemInfoPrefab';
import { writeAmounts } from '@/player/bag/writePrice';
import { collectBuildHelper } from './collectBuildHelper';

interface Purchase extends ItemAmount {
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
