/*
 * Draws a main tab of the shop, with separate captions for the chosen and the plain state.
 */
import { color, Frame, font, Text } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { shop_item1 } from '@/shops/shop_item1';

/**
 * The step of 72 leaves 8 between tabs.
 */
export const MAIN_TAB = { width: 196, height: 64, space: 72 };
/**
 * Both captions lie in the same spot; `as const` keeps `align` the literal 'left' instead of a
 * string.
 */
const caption = { align: 'left', x: -40, width: 126 } as const;

export default (
  <node name="shop_item1" width={MAIN_TAB.width} height={MAIN_TAB.height} is={shop_item1}>
    {part(Button)}
    <Frame name="_on" look="tabSide" border={[6, 0, 0, 0]} width={MAIN_TAB.width} height={MAIN_TAB.height} />
    <node name="_icon" width={36} height={36} x={-68}>
      <Sprite />
    </node>
    <Text name="_labOn" lan="" size={font.body} bold {...caption} />
    <Text name="_labOff" lan="" size={font.body} tint={color.soft} {...caption} />
    <node name="_red" width={MAIN_TAB.width - 16} height={MAIN_TAB.height - 8} is={Reminder} />
  </node>
);
