import { color, ExchangeCard, font, GIFT_CARD, HeadPicture, ListPage, PAGE, Text } from '@kit';
import { type Parts, type Piece, Sprite } from '@/engine';

const LEFT = -PAGE.width / 2 + 28;

/** Above the goods: the item that they cost, and how many of it the player has. */
const exchangeHead = (
  <node name="exchangeHead" width={PAGE.width - 4} height={92}>
    <HeadPicture />
    <node name="_img_icon_bg" width={64} height={64} x={LEFT + 30}>
      <Sprite />
    </node>
    <Text name="_txt_item_name" lan="" size={font.body} bold align="left" x={LEFT + 80} y={18} width={220} />
    <Text
      name="_txt_item_have"
      size={font.body}
      bold
      tint={color.gold}
      align="left"
      x={LEFT + 306}
      y={18}
      width={160}
    />
    <Text
      name="_txt_explain"
      lan=""
      size={font.small}
      tint={color.soft}
      outline={color.deep}
      align="left"
      x={LEFT + 80}
      y={-18}
      width={620}
    />
    <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={-LEFT} y={18} width={220} />
  </node>
);

/** The goods that an item can be exchanged for; the look of a `limitTimeExchange`. */
export const ExchangePage = ({ is, good }: { is: Parts; good: Parts }): Piece => (
  <ListPage
    head={exchangeHead}
    space={GIFT_CARD.space}
    columns={4}
    cell={<ExchangeCard name="good" is={good} />}
    is={is}
  />
);
