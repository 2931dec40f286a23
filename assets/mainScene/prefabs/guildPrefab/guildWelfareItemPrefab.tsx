/*
 * Draws a welfare gift as a card with its icon, name, sender and state. The shop and the gift grid
 * share it.
 */
import { color, Frame, font, ItemIcon, Text } from '@kit';
import { guildWelfareItemPrefab } from '@/guild/welfare/guildWelfareItemPrefab';

/**
 * The lists around the card derive their spacing from this size. The selection frame stands out by
 * 3 on each side, so they need at least 6 between cards.
 */
export const GIFT = { width: 150, height: 178 };

export default (
  <Frame name="guildWelfareItemPrefab" look="row" {...GIFT} is={guildWelfareItemPrefab}>
    <ItemIcon size={84} y={30} />
    <Text name="_labName" lan="" size={font.small} bold y={-32} width={138} />
    <Text name="_labSender" size={font.tiny} tint={color.soft} y={-52} width={138} />
    <Text name="_labState" lan="" size={font.tiny} tint={color.gold} y={-72} width={138} />
    <Frame name="_selected" look="select" width={GIFT.width + 6} height={GIFT.height + 6} active={false} />
  </Frame>
);
