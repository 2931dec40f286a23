/*
 * Draws a grid of goods that the trader dialogs share, one card for each offer.
 */
import { color, Frame, font, Image, ItemIcon, List, Tag, Text } from '@kit';
import { travelTraderItem } from '@/economy/travel/trader/travelTraderItem';
import { type NodeProps, type Piece, Sprite } from '@/engine';

/**
 * Four columns in a width of 728 give 182 to each card, 10 more than it needs; rows of 242 leave
 * 12.
 */
const CARD = { width: 172, height: 230 };

/**
 * `_imgNullBg` comes last so that it covers the rest of the card, and its label sits inside it so
 * that both appear and vanish together.
 */
const offer = (
  <Frame name="travelTraderItem" look="row" {...CARD} is={travelTraderItem}>
    <Text name="_item_name" lan="" size={font.small} y={92} width={156} />
    <ItemIcon size={96} y={20} />
    <node name="_imgPriceIcon" width={34} height={34} x={-34} y={-84}>
      <Sprite />
    </node>
    <Text name="_labPrice" bold align="left" x={-10} y={-84} width={84} />
    <Tag name="_img_zhe" label="_labZhe" tint={color.gold} width={62} height={24} x={52} y={64} />
    <Image name="_imgNullBg" path="kit/white" tint={{ ...color.deep, a: 190 }} width={166} height={224}>
      <Text lan="travel_sold" size={font.head} bold tint={color.soft} width={150} />
    </Image>
  </Frame>
);

/** What traders sell, as a list. */
export const Offers = (props: NodeProps): Piece => (
  <List name="_scrollview" {...props} width={728} height={400} space={242} columns={4} cell={offer} />
);
