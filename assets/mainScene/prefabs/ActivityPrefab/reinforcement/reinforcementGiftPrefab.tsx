import { GIFT_CARD, GiftCard, ListPage } from '@kit';
import { reinforcementGiftItemPrefab } from '@/activities/general/reinforcement/reinforcementGiftItemPrefab';
import { reinforcementGiftPrefab } from '@/activities/general/reinforcement/reinforcementGiftPrefab';

export default (
  <ListPage
    title="reinforcement_gift"
    text="reinforcement_giftText"
    space={GIFT_CARD.space}
    columns={4}
    cell={<GiftCard name="reinforcementGiftItemPrefab" is={reinforcementGiftItemPrefab} />}
    is={reinforcementGiftPrefab}
  />
);
