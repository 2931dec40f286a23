import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { GiftBuy } from '@/pay/GiftBuy';

/** Sells a gift of the points activity. */
@component('reinforcementGiftBuyPrefab')
export class reinforcementGiftBuyPrefab extends GiftBuy {
  protected readonly boughtEvent = EventKeyEnum.ACCUMULATEDPOINT_GIFT;
}
