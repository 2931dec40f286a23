/*
 * Lays out one compact price row and exports its size for the list that holds it.
 */
import { color, font, Image, Text } from '@kit';
import { tradeEventItemPrefab } from '@/economy/trade/tradeEventItemPrefab';

/**
 * tradePrefab spaces its event list by this height plus 4, so rows step by 34.
 */
export const EVENT_ROW = { width: 330, height: 30 };

export default (
  <node name="tradeEventItemPrefab" {...EVENT_ROW} is={tradeEventItemPrefab}>
    <Text name="_itemName" lan="" size={font.small} align="left" x={-160} width={130} />
    <Text name="_itemPrice" size={font.small} align="right" x={40} width={60} />
    <Image name="_up" path="kit/iconDown" tint={color.bad} scaleY={-1} width={16} height={16} x={68} />
    <Image name="_down" path="kit/iconDown" tint={color.good} width={16} height={16} x={68} />
    <Text name="_itemNum" size={font.small} bold align="right" x={160} width={78} />
  </node>
);
