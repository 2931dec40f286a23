/*
 * Draws a shop good as a card that is one button as a whole; the framed price at its foot is a
 * picture without a button of its own. The discount tag and the sold cover lie outside `_content`
 * and come after it, so they are drawn on top.
 */
import { color, Frame, font, ItemIcon, Tag, Text } from '@kit';
import { Button, type Parts, type Piece, part, Sprite } from '@/engine';
import { shop_item } from '@/shops/shop_item';

/**
 * `space` is the column step: 206 less the width of 196 leaves a gap of 10.
 */
export const GOODS = { width: 196, height: 236, space: 206 };
/**
 * Shared by node, content and sold cover, which must coincide.
 */
const whole = { width: GOODS.width, height: GOODS.height };

/** A good with its price; the look of a `shop_item`. */
export const Goods = ({ name, is }: { name: string; is: Parts }): Piece => (
  <node name={name} {...whole} is={is}>
    {part(Button)}
    <Frame name="_content" look="row" {...whole}>
      <Text name="_labName" lan="" size={font.small} bold y={95} width={180} height={42} />
      <ItemIcon size={88} y={26} />
      <Text name="_labLimit" lan="" size={font.tiny} tint={color.soft} y={-38} width={180} />
      <Frame look="button" border={16} width={168} height={46} y={-82}>
        <node name="_imgPrice" width={34} height={34} x={-54}>
          <Sprite />
        </node>
        <Text name="_labPrice" lan="" size={font.body} bold tint={color.dark} width={116} x={12} />
      </Frame>
    </Frame>
    <Tag name="_discount" label="_labDiscount" lan="" tint={color.gold} width={62} x={64} y={66} />
    <Frame name="_sold" look="row" tint={{ ...color.deep, a: 175 }} {...whole}>
      <Text lan="1_activity_100006" size={font.head} bold tint={color.soft} />
    </Frame>
  </node>
);

export default <Goods name="shop_item" is={shop_item} />;
