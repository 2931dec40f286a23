import { component } from '@/engine';
import { offerOf } from '@/pay/GiftBuy';
import { GiftCard } from '@/pay/GiftCard';
import { netPayHelper } from '@/pay/netPayHelper';
import { openScreen } from '@/ui/screens/openScreen';
import type { limitTimeGiftBuy, PackOffer } from './limitTimeGiftBuy';
import { type GiftPack, limitTimeGiftHelper } from './limitTimeGiftHelper';

const DIALOG = 'mainScene/prefabs/ActivityPrefab/limitTimeGift/limitTimeGiftBuy';

/** A pack for a limited time. The list adds the activity's id. */
@component('limitTimeGiftItem')
export class limitTimeGiftItem extends GiftCard<GiftPack, number> {
  /** The pack's picture in its dialog. */
  protected get picture(): string | null {
    return null;
  }

  protected getGift(pack: GiftPack) {
    return {
      items: pack.item,
      left: limitTimeGiftHelper.getLeft(this.other!, pack),
      price: offerOf(pack.payId).price,
      cost: pack.pay_type ? pack.dia_cost?.[0] : undefined,
      isDaily: Boolean(pack.refresh),
    };
  }

  /** Nobody has to think about what is free. */
  protected buy(pack: GiftPack): void {
    const { payId, item, purchaseLimit, pay_type, dia_cost } = pack;
    const offer: PackOffer = {
      ...offerOf(payId),
      itemList: item,
      levelNum: limitTimeGiftHelper.getLeft(this.other!, pack),
      purchaseLimit,
      pay_type,
      dia_cost,
      activityId: this.other!,
      iconPath: this.picture,
    };
    if (limitTimeGiftHelper.isFree(pack) && !pay_type) netPayHelper.pay(payId);
    else openScreen<limitTimeGiftBuy>(DIALOG, 'Canvas', offer);
  }
}
