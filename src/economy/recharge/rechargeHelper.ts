import { offerOf } from '@/pay/GiftBuy';
import type { ListedOffer } from '@/pay/rechargeOffers';
import { contentsOf, offersLeft, rowOfOffer } from '@/pay/rechargeRedHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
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
