import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { offerOf } from '@/pay/GiftBuy';
import type { ListedOffer, OfferRow } from '@/pay/rechargeOffers';
import { offersLeft, rowOfOffer } from '@/pay/rechargeRedHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';
import { ActivityType } from '@/timed/activityTypes';
import type { RechargeOffer } from './rechargeGiftBuy';
import { RechargeTab, rechargePanel } from './rechargeTabs';

const GIFTS = 'mainScene/prefabs/rechargePrefab/rechargeGift/';

rechargePanel(RechargeTab.gifts, `${GIFTS}rechargeGift`);
rechargePanel(RechargeTab.newRole, `${GIFTS}rechargeOpen`);
activityPanel(ActivityType.rechargeOpen, `${GIFTS}rechargeOpen`);
activityReds[ActivityType.rechargeOpen] = Red.rechargeOpen;

/** Rows of packs to which a feature adds something. */
type Extended = OfferRow & { extra_system_open?: number; extra_item?: ItemAmount[] };

/** What is in an offer's pack. */
export function contentsOf(offer: ListedOffer): ItemAmount[] {
  const { drop, extra_system_open, extra_item } = rowOfOffer(offer) as Extended;
  const items = Invoke.Bag.getRewardsByDropGroupId(drop);
  const hasMore = extra_system_open && UnlockManager.getInstance().isUnlockByCfgId(extra_system_open);
  return hasMore ? [...items, ...(extra_item || [])] : items;
}

/** What the dialog that sells it is told. */
export function dialogOffer(offer: ListedOffer): RechargeOffer {
  const { pay, packImg } = rowOfOffer(offer);
  const { id, tableName, pay_type, dia_cost } = offer;
  return {
    ...(pay ? offerOf(pay) : { payId: 0, price: 0, addVipExp: 0 }),
    itemList: contentsOf(offer),
    levelNum: offersLeft(offer),
    packImg,
    tableName,
    id,
    dia_cost,
    // What has no product can only be taken for free.
    pay_type: pay_type || (pay ? '' : 1),
  };
}
