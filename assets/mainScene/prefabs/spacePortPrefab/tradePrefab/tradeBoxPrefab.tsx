/*
 * Holds three alternative contents for a trade message, stacked in one place: icon with count,
 * name with count, or a die. They all start inactive, so nothing shows until one is switched on.
 */
import { color, font, Text } from '@kit';
import { tradeBoxPrefab } from '@/economy/trade/tradeBoxPrefab';
import { Sprite } from '@/engine';

/**
 * Shared text style; `_tips2` aligns name and count towards each other, 8 apart.
 */
const line = { size: font.head, bold: true, outline: color.deep } as const;

export default (
  <node width={160} height={60} is={tradeBoxPrefab}>
    <node name="_tips1" width={160} height={60} active={false}>
      <node name="_itemIcon" width={52} height={52} x={-32}>
        <Sprite />
      </node>
      <Text name="_itemIconNum" {...line} tint={color.gold} align="left" x={-2} />
    </node>
    <node name="_tips2" width={160} height={60} active={false}>
      <Text name="_itemName" lan="" {...line} align="right" x={14} />
      <Text name="_itemNum" {...line} align="left" x={22} />
    </node>
    <node name="_tips3" width={160} height={60} active={false}>
      <node name="_diceSp" width={60} height={60}>
        <Sprite />
      </node>
    </node>
  </node>
);
