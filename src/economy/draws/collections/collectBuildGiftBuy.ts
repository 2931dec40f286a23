import { type AmountChoice, AmountDialog } from '@/bag/AmountDialog';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { writeAmounts } from '@/bag/writePrice';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { collectBuildHelper, type PackRow } from './collectBuildHelper';

interface Purchase extends AmountChoice {
  /** Its price is in diamonds. */
  pack: PackRow;
}

/** Asks how many of a pack the player wants. */
@component('collectBuildGiftBuy')
export class collectBuildGiftBuy extends AmountDialog<Purchase> {
  protected override get most(): number {
    const { pack } = this.data!;
    const most = Math.min(Invoke.Bag.getPropertyCount(DIAMOND) / pack.pay, collectBuildHelper.getPacksLeft(pack));
    // Whoever can't have one any more learns at the touch why.
    return Math.max(1, most);
  }

  updateUseCount(count: number): void {
    super.updateUseCount(count);
    writeAmounts(this.$ui._richtext, '3_buySysShop1', [{ id: DIAMOND, num: this.data!.pack.pay * this.count }]);
  }

  protected choose(num: number): void {
    const { id: packId, pay } = this.data!.pack;
    if (itemInfoPrefab.checkCountShow([{ id: DIAMOND, num: pay * num }])) return;
    collectBuildHelper.buyPack({ packId, num }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.node.destroy();
    });
  }
}
