/*
 * Shows the far sail goods in a four-column grid with the item balance above, using the same card
 * as the exchange dialog.
 */
import { Dialog, GIFT_CARD, ItemNum, List } from '@kit';
import { farSailShopPrefab } from '@/activities/far_sail/farSailShopPrefab';
import good from './farSailShopItemPrefab';

export default (
  <Dialog title="farSail_shop" width={1040} height={620} is={farSailShopPrefab}>
    <ItemNum x={-410} y={266} />
    <List name="_scrollview" width={976} height={490} y={-36} space={GIFT_CARD.height + 12} columns={4} cell={good} />
  </Dialog>
);
