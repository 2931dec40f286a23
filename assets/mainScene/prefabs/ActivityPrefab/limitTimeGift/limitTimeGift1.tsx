import { GIFT_CARD, GiftCard, ListPage } from '@kit';
import { limitTimeGift1 } from '@/activities/general/limitTimeGift/limitTimeGift1';
import { limitTimeGiftItem1 } from '@/activities/general/limitTimeGift/limitTimeGiftItem1';

export default (
  <ListPage
    title="limitTimeGift_title"
    text="limitTimeGift_text"
    space={GIFT_CARD.space}
    columns={3}
    cell={<GiftCard name="limitTimeGiftItem1" width={306} is={limitTimeGiftItem1} />}
    is={limitTimeGift1}
  />
);
