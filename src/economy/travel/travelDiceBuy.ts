import { AmountDialog } from '@/bag/AmountDialog';
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { travelData } from './travelData';
import { TRAVEL_FOLDER } from './travelHelper';
import { travelNet } from './travelNet';
import { travelSetting } from './travelTables';

const price = (): ItemAmount => travelSetting('dice_buy') ?? { id: 0, num: 1 };

/** Sells dice, as far as the day's limit and the player's purse go. */
@component('travelDiceBuy')
export class travelDiceBuy extends AmountDialog {
  static open(): void {
    openScreen<travelDiceBuy>(`${TRAVEL_FOLDER}travelDiceBuy`, 'Canvas', { id: travelData.normalDickId, amount: 1 });
  }

  protected override get most(): number {
    const { id, num } = price();
    const affordable = Math.floor(Invoke.Bag.getPropertyCount(id) / num) || 1;
    return Math.max(0, Math.min(travelData.getDickBuyLimit(), affordable));
  }

  start(): void {
    showItemPicture(this.$ui._imgCostIcon.$Sprite, price().id, true);
    super.start();
  }

  updateUseCount(count: number): void {
    super.updateUseCount(count);
    this.$ui._txtOwnNum.$i18nLabel.init('14_travel_23', [travelData.getOwnDickNum(0)]);
    this.$ui._txtCost.$Label.string = `${price().num * this.count}`;
  }

  protected choose(num: number): void {
    const { id, num: each } = price();
    if (Invoke.Bag.getPropertyCount(id) < each) {
      TooltipText.i18nShow('3_buySysShop3', [`<LAN>${Invoke.Bag.GetNameById(id)}</LAN>`, each]);
    } else if (num === 0) TooltipText.i18nShow('3_buySysShop2');
    else {
      travelNet.buyDice({ num }, () => {
        this.node.destroy();
        TooltipText.i18nShow('2_10053');
      });
    }
  }
}
