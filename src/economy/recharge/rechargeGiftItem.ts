import { component } from '@/engine';
import { offerOf } from '@/pay/GiftBuy';
import { GiftCard } from '@/pay/GiftCard';
import type { ListedOffer, OfferTable } from '@/pay/rechargeOffers';
import { contentsOf, offersLeft, rowOfOffer } from '@/pay/rechargeRedHelper';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import type { rechargeGiftBuy } from './rechargeGiftBuy';
import { dialogOffer } from './rechargeHelper';

/** Tell of free ones. */
const FREE: Partial<Record<OfferTable, Red>> = {
  rechargeDaily: Red.rechargeDaily,
  rechargeWeekly: Red.rechargeWeekly,
  rechargeMonthly: Red.rechargeMonthly,
  rechargeOpen: Red.rechargeOpen,
};

/** An offer of the recharge screen; a tap opens the dialog that sells it. */
@component('rechargeGiftItem')
export class rechargeGiftItem extends GiftCard<ListedOffer> {
  protected show(offer: ListedOffer): void {
    super.show(offer);
    this.$ui._labName.$i18nLabel.string = offer.name;
    this.$ui._new.active = offer.bNew;
    this.$ui._red.$Reminder.refreshReminder(FREE[offer.tableName] ?? [], offer.id);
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
