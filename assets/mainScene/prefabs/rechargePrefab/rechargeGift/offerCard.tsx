import { color, font, GIFT_CARD, GiftCard, Tag, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { Reminder } from '@/player/Reminder';

export const OFFER = { columns: 4, space: GIFT_CARD.height + 10, width: (GIFT_CARD.width + 14) * 4 };

/** A pack with its name, and a mark for packs that the player hasn't seen. */
export const OfferCard = (props: NodeProps): Piece => (
  <GiftCard {...props}>
    <Text name="_labName" lan="" size={font.small} bold y={96} width={170} />
    <node name="_red" width={176} height={50} y={-72} is={Reminder} />
    <Tag name="_new" lan="recharge_new" tint={color.gold} width={52} height={22} x={84} y={112} />
  </GiftCard>
);
