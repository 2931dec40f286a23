/*
 * Fills the buy dialog for the preview with an offer turned into dialog data by dialogOffer.
 */
import { rechargeGiftBuy } from '@/economy/recharge/rechargeGiftBuy';
import { dialogOffer } from '@/economy/recharge/rechargeHelper';
import { getRechargeGiftListByTableName } from '@/pay/rechargeOffers';
import { sample } from '../../../../../tools/preview/sample';

/**
 * Index 1 takes the second weekly offer, so the table needs at least two.
 */
export default sample((node) =>
  node.getComponent(rechargeGiftBuy)!.setData(dialogOffer(getRechargeGiftListByTableName('rechargeWeekly')[1])),
);
