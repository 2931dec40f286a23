import { GIFT_CARD, GiftCard, ListPage } from '@kit';
import { limitTimeGiftConfig1 } from '@/activities/general/limitTimeGift/limitTimeGiftConfig1';
import { limitTimeGiftItem } from '@/activities/general/limitTimeGift/limitTimeGiftItem';

export default (
  <ListPage
    title="limitTimeGift_title"
    text="limitTimeGift_text"
    space={GIFT_CARD.space}
    columns={4}
    cell={<GiftCard name="limitTimeGiftItem" is={limitTimeGiftItem} />}
    is={limitTimeGiftConfig1}
  />
);
