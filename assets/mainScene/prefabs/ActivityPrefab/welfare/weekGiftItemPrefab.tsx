/*
 * Lays out one weekly gift card: title, two-by-two reward list, claim button, day label, and a
 * mask with a check mark over the card.
 */
import { color, Frame, font, Image, ItemList, Text, TextButton } from '@kit';
import { weekGiftItemPrefab } from '@/economy/gifts/welfare/weekGiftItemPrefab';

/**
 * Used by the card and by `_giftMask`, so the mask keeps covering the whole card if the size
 * changes.
 */
const CARD = { width: 270, height: 430 };

export default (
  <Frame look="row" {...CARD} is={weekGiftItemPrefab}>
    <Text name="_title" lan="" size={font.head} bold tint={color.gold} y={178} width={240} />
    <ItemList columns={2} lines={2} size={96} y={40} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" width={200} height={54} y={-128} />
    <Frame name="_giftMask" look="row" tint={{ ...color.deep, a: 130 }} {...CARD} />
    <Image name="_gou" path="kit/iconCheck" width={80} height={80} y={40} />
    <Text name="_labDay" lan="" size={font.small} tint={color.soft} y={-182} width={240} />
  </Frame>
);
