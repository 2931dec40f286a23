import { type AmountChoice, AmountDialog } from '@/bag/AmountDialog';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { writeAmounts } from '@/bag/writePrice';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import type { TravelGoods } from '../travelData';
import { TRAVEL_FOLDER } from '../travelHelper';
import { travelNet } from '../travelNet';

interface Purchase extends AmountChoice {
  goodsId: TravelGoods['goodsId'];
  price: readonly ItemAmount[];
}

/** Buys what a trader offers, of which there is one each. */
@component('travelTraderBuy')
export class travelTraderBuy extends AmountDialog<Purchase> {
  /** Who can't pay learns where to get more. */
  static show({ id, goodsId }: TravelGoods): void {
    const { commodity, price } = Invoke.Config.getRowInfo('kingdom_travel_trader', 'id', id) ?? {};
    const [goods] = commodity ?? [];
    if (!goods || !price || itemInfoPrefab.checkCountShow(price)) return;
    openScreen<travelTraderBuy>(`${TRAVEL_FOLDER}travelTraderBuy`, 'Canvas', {
      id: goods.id,
      amount: goods.num,
      num: 1,
      goodsId,
      price,
    });
  }

  protected show(purchase: Purchase): void {
    super.show(purchase);
    writeAmounts(this.$ui._richtext, '13_buy_1', purchase.price.slice(0, 1));
  }

  protected choose(): void {
    const { goodsId, price } = this.data!;
    if (itemInfoPrefab.checkCountShow(price)) return;
    travelNet.buyStoreGoods({ goodsId }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.node.destroy();
    });
  }
}
