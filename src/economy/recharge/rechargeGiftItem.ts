import { component } from '@/engine';
import { offerOf } from '@/pay/GiftBuy';
import { GiftCard } from '@/pay/GiftCard';
import type { ListedOffer } from '@/pay/rechargeOffers';
import { offersLeft, rowOfOffer } from '@/pay/rechargeRedHelper';
import { openScreen } from '@/ui/screens/openScreen';
import type { rechargeGiftBuy } from './rechargeGiftBuy';
import { contentsOf, dialogOffer } from './rechargeHelper';

/** An offer of the recharge screen; a tap opens the dialog that sells it. */
@component('rechargeGiftItem')
export class rechargeGiftItem extends GiftCard<ListedOffer> {
  protected show(offer: ListedOffer): void {
    super.show(offer);
    this.$ui._labName.$i18nLabel.string = offer.name;
    this.$ui._new.active = offer.bNew;
  }

  protected getGift(offer: ListedOffer) {
    const { pay } = rowOfOffer(offer);
    return {
      items: contentsOf(offer),
      left: offersLeft(offer),
      price: pay ? offerOf(pay).price : 0,
      cost: offer.pay_type ? offer.dia_cost[0] : undefined,
      isDaily: false,
    };
  }

  protected buy(offer: ListedOffer): void {
    openScreen<rechargeGiftBuy>(
      'mainScene/prefabs/rechargePrefab/rechargeGift/rechargeGiftBuy',
      'Canvas',
      dialogOffer(offer),
    );
  }
}
