/*
 * Turns a row of the gift table into what a gift card shows and, on a purchase, into the offer
 * that the dialog sells. Card and dialog take the price from the same pay id and the number left
 * from the same helper, so they agree.
 */
import { component } from '@/engine';
import { type GiftOffer, offerOf } from '@/pay/GiftBuy';
import { GiftCard } from '@/pay/GiftCard';
import { openScreen } from '@/ui/screens/openScreen';
import type { reinforcementGiftBuyPrefab } from './reinforcementGiftBuyPrefab';
import { type PointGift, reinforcementHelper } from './reinforcementHelper';

const DIALOG = 'mainScene/prefabs/ActivityPrefab/reinforcement/reinforcementGiftBuyPrefab';

/** A gift of the points activity. */
@component('reinforcementGiftItemPrefab')
export class reinforcementGiftItemPrefab extends GiftCard<PointGift> {
  protected getGift(gift: PointGift) {
    return {
      items: gift.reward,
      left: reinforcementHelper.getLeft(gift),
      price: offerOf(gift.payId).price,
      isDaily: Boolean(gift.refresh),
    };
  }

  protected buy(gift: PointGift): void {
    // The offer found by pay id is spread first, so that the items, the number left and the
    // activity's id given here win over fields of the same name.
    const offer: GiftOffer = {
      ...offerOf(gift.payId),
      itemList: gift.reward,
      levelNum: reinforcementHelper.getLeft(gift),
      activityId: reinforcementHelper.getActivity()?.activityId,
    };
    openScreen<reinforcementGiftBuyPrefab>(DIALOG, 'Canvas', offer);
  }
}
