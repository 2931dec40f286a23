/*
 * Lays out an item in the selling view: the shared card with a selection layer, which starts
 * inactive. Its plate at y -51 covers the card's own count with the selected number.
 */
import { color, Frame, font, IconButton, Text } from '@kit';
import { bagItemSales } from '@/bag/bagItemSales';
import { CARD, Card } from './bagItem';

export default (
  <Card name="bagItemSales" is={bagItemSales}>
    <node name="_select" {...CARD} active={false}>
      <Frame look="select" tint={color.accent} {...CARD} />
      <Frame look="plate" border={8} tint={color.accent} width={104} height={24} y={-51}>
        <Text name="_labSelect" size={font.small} bold tint={color.dark} width={98} height={24} />
      </Frame>
      <IconButton name="_btnMinus" icon="iconMinus" width={38} height={38} x={40} y={54} />
    </node>
  </Card>
);
