/*
 * Builds the two cards for what a hunt can bring, a trait or a treasure, each with its list
 * component attached. An offer makes the card taller at the bottom and lifts the content by half
 * of that, so the content keeps its distance from the top edge.
 */
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { huntShopItemPrefab } from '@/modes/challenge/hunt/huntShopItemPrefab';
import { huntTreasureItemPrefab } from '@/modes/challenge/hunt/huntTreasureItemPrefab';
import { IconButton, TextButton } from './buttons';
import { Frame, Image } from './frames';
import { HuntCard, HuntTrait } from './hunt';
import { NeedNum } from './items';
import { Text } from './text';
import { color, font } from './theme';
import { UNIT_CARD } from './units';
import { Tag } from './widgets';

/**
 * The flag changes only the card's height and the content's position. The buttons are built either
 * way, so hiding them is left to other code.
 */
interface FindProps extends NodeProps {
  /** With what it takes to get it. */
  isOffer?: boolean;
}

/**
 * Shared by both cards; the inner widths of 204 leave 12 free on either side.
 */
const WIDTH = 228;
/**
 * Height of a trait card without its sale part.
 */
const TRAIT = 316;
const TREASURE = 280;
const BUTTON = 64;
const SALE = 110;

/** A trait for one or all who hunt; lists of `huntShopItemPrefab` take it as their cell. */
export const TraitCard = ({ isOffer = false }: FindProps): Piece => {
  // For an offer the height is 316 + 110 = 426 and the content rises by 55. `_sale` stays at -158,
  // so its button ends at -197, 16 above the lower edge at -213.
  const sale = isOffer ? SALE : 0;
  return (
    <Frame name="huntShopItemPrefab" look="panel" width={WIDTH} height={TRAIT + sale} is={huntShopItemPrefab}>
      <node y={sale / 2}>
        <HuntCard isSmall y={40} />
        <Frame name="_all" look="panel" {...UNIT_CARD} y={40}>
          <Image path="kit/iconPerson" tint={color.accent} width={84} height={84} y={20} />
          <Text lan="hunt_forAll" bold y={-56} width={140} />
        </Frame>
        <IconButton name="_btnLook" icon="iconHelp" width={38} height={38} x={76} y={126} />
        <HuntTrait name="_trait" width={204} y={-106} />
      </node>
      <node name="_sale" y={-TRAIT / 2}>
        <NeedNum x={12} y={36} />
        <TextButton name="_btnBuy" kind="main" lan="hunt_buy" width={190} height={50} y={-14} />
      </node>
    </Frame>
  );
};

/** A treasure of the hunt; lists of `huntTreasureItemPrefab` take it as their cell. */
export const TreasureCard = ({ isOffer = false }: FindProps): Piece => {
  // For an offer the height is 280 + 64 = 344 and the content rises by 32. The button's middle is
  // at -134, its lower end at -159, 13 above the edge.
  const choice = isOffer ? BUTTON : 0;
  return (
    <Frame
      name="huntTreasureItemPrefab"
      look="panel"
      width={WIDTH}
      height={TREASURE + choice}
      is={huntTreasureItemPrefab}
    >
      <node y={choice / 2}>
        <Tag name="_forever" lan="hunt_forever" tint={color.gold} width={84} x={-62} y={118} />
        <node name="_icon" width={112} height={112} y={52}>
          <Sprite />
        </node>
        <Text name="_name" lan="" size={font.body} bold tint={color.gold} y={-28} width={204} />
        <Text name="_text" lan="" size={font.small} y={-84} width={204} height={76} overflow="shrink" />
      </node>
      <TextButton name="_btnSelect" kind="main" lan="hunt_choose" width={190} height={50} y={-TREASURE / 2 + 6} />
    </Frame>
  );
};
