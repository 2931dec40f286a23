/*
 * Shows the packs as a four-column grid of gift cards, with a countdown and an item count above
 * it.
 */
import { color, Dialog, font, GIFT_CARD, GiftCard, Image, ItemNum, List, Text } from '@kit';
import { decipherActivityGiftListItemPrefab } from '@/activities/general/packs/decipherActivityGiftListItemPrefab';
import { decipherActivityGiftListPrefab } from '@/activities/general/packs/decipherActivityGiftListPrefab';

const card = (
  <GiftCard name="decipherActivityGiftListItemPrefab" is={decipherActivityGiftListItemPrefab}>
    <Text name="_labName" lan="" size={font.small} bold y={96} width={200} />
    <Image name="_red" path="kit/dot" width={22} height={22} x={102} y={106} />
  </GiftCard>
);

/**
 * The grid's top lies at 207 (centre -34 plus half of 482), below the header texts at y 260. The
 * row pitch follows the card height plus 10.
 */
export default (
  <Dialog title="draws_packs" width={1030} height={600} is={decipherActivityGiftListPrefab}>
    <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="left" x={-480} y={260} width={260} />
    <ItemNum name="_itemNum" x={340} y={260} />
    <List name="_scrollview" width={970} height={482} space={GIFT_CARD.height + 10} columns={4} y={-34} cell={card} />
  </Dialog>
);
