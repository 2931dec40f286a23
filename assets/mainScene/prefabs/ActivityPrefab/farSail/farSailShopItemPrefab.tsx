/*
 * Adds a discount tag to the shared exchange card; both the shop and the exchange dialog use the
 * result as their cell.
 */
import { color, ExchangeCard, Tag } from '@kit';
import { farSailShopItemPrefab } from '@/activities/far_sail/farSailShopItemPrefab';

export default (
  <ExchangeCard name="farSailShopItemPrefab" is={farSailShopItemPrefab}>
    <Tag name="_discount" label="_labDiscount" lan="" tint={color.gold} width={70} height={24} x={-72} y={62} />
  </ExchangeCard>
);
