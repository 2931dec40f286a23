/*
 * Draws a tab of the upper shop row, with two captions stacked in one place for the chosen and the
 * plain state.
 */
import { color, Frame, font, Text } from '@kit';
import { Button, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { shop_item2 } from '@/shops/shop_item2';

/**
 * The step of 186 leaves 6 between tabs; shopPrefab takes its list height from here too.
 */
export const SHOP_TAB = { width: 180, height: 46, space: 186 };

export default (
  <node name="shop_item2" width={SHOP_TAB.width} height={SHOP_TAB.height} is={shop_item2}>
    {part(Button)}
    <Frame name="_on" look="tab" border={[0, 0, 0, 4]} width={SHOP_TAB.width} height={SHOP_TAB.height} />
    <Text name="_labOn" lan="" size={font.body} bold width={SHOP_TAB.width - 20} />
    <Text name="_labOff" lan="" size={font.body} tint={color.soft} width={SHOP_TAB.width - 20} />
    <node name="_red" width={SHOP_TAB.width - 16} height={SHOP_TAB.height - 26} is={Reminder} />
  </node>
);
