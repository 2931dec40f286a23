/*
 * Draws one pack of an activity as a card in a list and starts its purchase. getGift works out
 * what is left and what the pack costs, and show adds the name, the count and the red dot. buy
 * then takes one of three ways: a pack with a pay_type goes to a dialog that charges an item, a
 * priced offer to the dialog for offers, and an offer that costs 0 straight to netPayHelper. The
 * activity's id comes as `other` and has to be set before any of this runs.
 */
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { type ActivityGiftRow, packsLeft } from '@/pay/activityPacks';
import { offerOf } from '@/pay/GiftBuy';
import { GiftCard } from '@/pay/GiftCard';
import { netPayHelper } from '@/pay/netPayHelper';
import { openScreen } from '@/ui/screens/openScreen';
import type { limitTimeGiftBuy, PackOffer } from '../limitTimeGift/limitTimeGiftBuy';
import type { farSailBuyPrefab } from './farSailBuyPrefab';
import { SailShop } from './sailShop';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';

/** One of an activity's packs. The list adds the activity's id. */
@component('decipherActivityGiftListItemPrefab')
export class decipherActivityGiftListItemPrefab extends GiftCard<ActivityGiftRow, number> {
  /**
   * A pack with a pay_type has a `price` of 0 and its real cost in `cost`, so a price of 0 alone
   * does not mean that it is free.
   */
  protected getGift(pack: ActivityGiftRow) {
    return {
      items: explained(pack.reward),
      left: packsLeft(this.other!, pack),
      price: pack.pay_type ? 0 : offerOf(pack.payid).price,
      cost: pack.pay_type ? pack.dia_cost[0] : undefined,
      isDaily: false,
    };
  }

  protected show(pack: ActivityGiftRow): void {
    super.show(pack);
    const { left, price, cost } = this.getGift(pack);
    const { _labName, _labLeft, _red } = this.$ui;
    _labName.$i18nLabel.init(pack.name);
    _labLeft.active = pack.limit_buy > 0;
    _labLeft.$i18nLabel.init('11_activity199', [left]);
    // Free means an amount of 0 in whichever way the pack is paid: with a cost of 240 the dot
    // stays off although `price` is 0.
    _red.active = pack.limit_buy > 0 && left > 0 && (cost ? cost.num : price) === 0;
  }

  protected buy(pack: ActivityGiftRow): void {
    const { order, limit_buy, pay_type, dia_cost, payid, reward } = pack;
    const activityId = this.other!;
    const left = packsLeft(activityId, pack);
    if (pay_type) {
      openScreen<farSailBuyPrefab>(`${FOLDER}farSail/farSailBuyPrefab`, 'Canvas', {
        id: order,
        goods: reward[0],
        price: dia_cost[0],
        limit_type: limit_buy,
        limitNum: left,
        activityId,
        type: SailShop.packs,
      });
    } else if (offerOf(payid).price === 0) netPayHelper.pay(payid);
    else {
      // The spread stands first, so that the pack's own rewards and limit win over fields of the
      // same name in the offer.
      const offer: PackOffer = {
        ...offerOf(payid),
        itemList: reward,
        levelNum: left,
        purchaseLimit: limit_buy,
        activityId,
      };
      openScreen<limitTimeGiftBuy>(`${FOLDER}limitTimeGift/limitTimeGiftBuy`, 'Canvas', offer);
    }
  }
}
