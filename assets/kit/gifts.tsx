/*
 * Builds the looks of packs and goods on offer: two cards for lists and a dialog for one pack. The
 * nodes carry the names by which other code fills them, and texts with an empty `lan` and sprites
 * without a picture wait for that. Order matters in the cards, since later nodes are drawn over
 * earlier ones: the content comes first, then the dark `_imgNullBg` over it, then what must stay
 * readable on top. Both cards put the caller's children last, above the cover, while the dialog
 * hands its children to `Dialog`, which places them inside its window.
 */
import { Button, type NodeProps, type Piece, part, picture, Sprite } from '@/engine';
import { TextButton } from './buttons';
import { Dialog, Frame, Image } from './frames';
import { ItemIcon, ItemList } from './items';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';
import { Tag } from './widgets';

/**
 * `GiftCard` lets a caller change the width but not the height, and `ExchangeCard` fixes both.
 * `space` is 20 more than `width`, which leaves a gap of 20 between cards set that far apart.
 */
export const GIFT_CARD = { width: 224, height: 232, space: 244 } as const;

/** A pack on offer; the look of a `GiftCard`. */
export const GiftCard = ({ children, width = GIFT_CARD.width, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={GIFT_CARD.height}>
    <Frame name="_content" look="row" width={width} height={GIFT_CARD.height}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 70 }} width={200} height={130} y={34} />
      <List
        name="_items"
        horizontal
        width={width - 20}
        height={70}
        y={44}
        // Half of a fourth item shows that there is more.
        space={58}
        settings={{ center: true }}
        cell={<ItemIcon name="itemIconPrefab" size={55} />}
      />
      <Text name="_labLeft" lan="" size={font.small} tint={color.soft} y={-22} width={width - 24} />
      <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={176} height={50} y={-72}>
        <node name="_imgCost" width={34} height={34} x={-58}>
          <Sprite />
        </node>
      </TextButton>
    </Frame>
    <Tag name="_everyDay" lan="7_activity189" tint={color.gold} width={64} height={22} x={42 - width / 2} y={98} />
    <Frame name="_imgNullBg" look="row" tint={{ ...color.deep, a: 190 }} width={width} height={GIFT_CARD.height}>
      <Text lan="3_rechargeGift5" size={font.head} bold tint={color.soft} />
    </Frame>
    {children}
  </node>
);

/** A good and what it costs; the look of a `limitTimeExchangeItem`. */
export const ExchangeCard = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} width={GIFT_CARD.width} height={GIFT_CARD.height}>
    <Frame name="_btn_node" look="row" width={GIFT_CARD.width} height={GIFT_CARD.height}>
      {part(Button)}
    </Frame>
    <Text name="_item_name" lan="" size={font.small} bold y={94} width={200} />
    <ItemIcon size={88} y={30} />
    <Text name="_item_limit" lan="" size={font.small} tint={color.soft} y={-34} width={200} />
    <Frame name="_img_price" look="button" border={16} width={176} height={44} y={-78}>
      <node name="_imgPriceIcon" width={34} height={34} x={-56}>
        <Sprite />
      </node>
      <Text name="_labPrice" lan="" size={font.body} bold tint={color.dark} width={130} x={10} />
    </Frame>
    <Frame
      name="_imgNullBg"
      look="row"
      tint={{ ...color.deep, a: 190 }}
      width={GIFT_CARD.width}
      height={GIFT_CARD.height}
    />
    <Text name="_img_itemNo" lan="1_activity_100006" size={font.head} bold tint={color.soft} y={30} />
    <Image name="_red" path="kit/dot" width={22} height={22} x={100} y={104} />
    {children}
  </node>
);

/**
 * Both flags are off by default and add nodes, so code that looks up `_icon`, `_oneBg` or
 * `_costIcon` needs the matching flag. With `hasIcon` the item list moves 60 to the right, because
 * the picture takes up x from -310 to -190. With `hasCost` the second button has the same size and
 * place as `_btn_big` and is drawn over it, so just one of the two should be active at a time.
 */
interface GiftDialogProps extends NodeProps {
  /** Also shows the pack's picture. */
  hasIcon?: boolean;
  /** Adds a button for packs that are sold for an item. */
  hasCost?: boolean;
}

/** What is in a pack and what it costs; the look of a `GiftBuy`. */
export const GiftDialog = ({ hasIcon = false, hasCost = false, children, ...props }: GiftDialogProps): Piece => (
  <Dialog title="gift_title" width={680} height={460} {...props}>
    {hasIcon && (
      <node name="_icon" width={120} height={120} x={-250} y={66}>
        <Sprite spriteFrame={picture('kit/glow')} />
      </node>
    )}
    <ItemList columns={5} lines={2} size={88} x={hasIcon ? 60 : 0} y={66} />
    <Text name="_labVipExp" lan="" size={font.small} tint={color.gold} y={-52} width={400} />
    <Text name="_labLeft" lan="" size={font.small} tint={color.soft} y={-86} width={400} />
    <TextButton name="_btn_big" label="_labPrice" lan="" kind="main" width={230} height={60} y={-154} />
    {hasCost && (
      <>
        <Text
          name="_common_text_1"
          lan="gift_price"
          size={font.small}
          tint={color.soft}
          align="right"
          x={-130}
          y={-154}
        />
        <TextButton name="_oneBg" label="_labCost" lan="" kind="main" width={230} height={60} y={-154}>
          <node name="_costIcon" width={40} height={40} x={-70}>
            <Sprite />
          </node>
        </TextButton>
      </>
    )}
    {children}
  </Dialog>
);
