import { EventKeyEnum } from '@/core/EventKeyEnum';
import { GiftBuy } from '@/economy/pay/GiftBuy';
import { component } from '@/engine';

/** Sells a gift of the points activity. */
@component('reinforcementGiftBuyPrefab')
export class reinforcementGiftBuyPrefab extends GiftBuy {
  protected readonly boughtEvent = EventKeyEnum.ACCUMULATEDPOINT_GIFT;
}
