import { GIFT_CARD, GiftCard, ListPage } from '@kit';
import { limitTimeGift2 } from '@/activities/general/limitTimeGift/limitTimeGift2';
import { limitTimeGiftItem } from '@/activities/general/limitTimeGift/limitTimeGiftItem';

export default (
  <ListPage
    title="limitTimeGift_title"
    text="limitTimeGift_text"
    space={GIFT_CARD.space}
    columns={4}
    cell={<GiftCard name="limitTimeGiftItem" is={limitTimeGiftItem} />}
    is={limitTimeGift2}
  />
);
