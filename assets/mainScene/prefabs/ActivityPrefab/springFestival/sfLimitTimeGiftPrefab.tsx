import { GIFT_CARD, GiftCard, ListPage } from '@kit';
import {
  sfLimitTimeGiftItemPrefab,
  sfLimitTimeGiftPrefab,
} from '@/activities/festival/panels/gifts/sfLimitTimeGiftPrefab';

export default (
  <ListPage
    title="limitTimeGift_title"
    text="limitTimeGift_text"
    space={GIFT_CARD.space}
    columns={4}
    cell={<GiftCard name="sfLimitTimeGiftItemPrefab" is={sfLimitTimeGiftItemPrefab} />}
    is={sfLimitTimeGiftPrefab}
  />
);
