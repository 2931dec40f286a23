/*
 * Shows offer cards in one list. Height comes after the OFFER spread to win over it, leaving 10
 * units above and below.
 */
import { List } from '@kit';
import { moneyShop } from '@/economy/recharge/moneyShop';
import { moneyShopItem } from '@/economy/recharge/moneyShopItem';
import { OFFER, OfferCard } from './rechargeGift/offerCard';

export default (
  <node width={1000} height={616} is={moneyShop}>
    <List name="_scrollview" {...OFFER} height={596} cell={<OfferCard name="moneyShopItem" is={moneyShopItem} />} />
  </node>
);
