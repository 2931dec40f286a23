/*
 * Previews the purchase dialog with the offer found by the gift's pay id, to which the reward list
 * and the remaining count are added.
 */
import { reinforcementGiftBuyPrefab } from '@/activities/general/reinforcement/reinforcementGiftBuyPrefab';
import { reinforcementHelper } from '@/activities/general/reinforcement/reinforcementHelper';
import { offerOf } from '@/pay/GiftBuy';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  // Index 2 is the third gift, so the helper has to return at least three.
  const gift = reinforcementHelper.getGifts()[2];
  node
    .getComponent(reinforcementGiftBuyPrefab)!
    .setData({ ...offerOf(gift.payId), itemList: gift.reward, levelNum: reinforcementHelper.getLeft(gift) });
});
