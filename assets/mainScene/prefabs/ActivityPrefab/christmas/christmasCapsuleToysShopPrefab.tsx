/*
 * Offers the capsule packs as gift cards in a dialog, four to a row, with the row spacing taken
 * from GIFT_CARD so that it follows the card.
 */
import { Dialog, GIFT_CARD, GiftCard, List } from '@kit';
import { christmasCapsuleToysShopItemPrefab, christmasCapsuleToysShopPrefab } from '@/activities/capsules/capsuleShops';

const cell = <GiftCard name="christmasCapsuleToysShopItemPrefab" is={christmasCapsuleToysShopItemPrefab} />;

export default (
  <Dialog title="draws_packs" width={1010} height={620} is={christmasCapsuleToysShopPrefab}>
    <List name="_scrollview" width={940} height={510} columns={4} space={GIFT_CARD.space} y={-30} cell={cell} />
  </Dialog>
);
