/*
 * Adds to the shared amount picker what buying dice needs: the number already owned, and the cost
 * with its icon. The picker itself brings the controls for the amount.
 */
import { AmountPicker, color, font, Text } from '@kit';
import { travelDiceBuy } from '@/economy/travel/travelDiceBuy';
import { Sprite } from '@/engine';

export default (
  <AmountPicker title="travel_buyDice" is={travelDiceBuy}>
    <Text name="_txtOwnNum" lan="" size={font.small} tint={color.soft} align="left" x={70} y={92} width={220} />
    <node name="_imgCostIcon" width={34} height={34} x={-30} y={-108}>
      <Sprite />
    </node>
    <Text name="_txtCost" bold align="left" x={-6} y={-108} width={140} />
  </AmountPicker>
);
