/*
 * Lays out one attribute row: two stacked backgrounds, an icon, a name at the left and a value at
 * the right.
 */
import { color, Frame, font, Text } from '@kit';
import { Sprite } from '@/engine';
import { card_property_item } from '@/units/results/card_property_item';

/**
 * Shared by the root, both backgrounds and `_btnSelect`, so these always cover the same area.
 */
const SIZE = { width: 270, height: 42 };

export default (
  <node name="card_property_item" {...SIZE} is={card_property_item}>
    <Frame name="_imgBg1" look="row" {...SIZE} />
    <Frame name="_imgBg2" look="row" tint={color.soft} {...SIZE} />
    <node name="_icon" width={28} height={28} x={-112}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.small} tint={color.soft} align="left" x={-90} width={120} />
    <Text name="_labValue" size={font.body} bold align="right" x={122} width={110} />
    <node name="_btnSelect" {...SIZE} />
  </node>
);
