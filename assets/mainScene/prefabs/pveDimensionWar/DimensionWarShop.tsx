/*
 * Lays out the shop: two currency counts above a row of offers, with a button to leave. An offer
 * has a name, an item, a discount tag and a button that carries the price.
 */
import { color, Dialog, Frame, font, ItemIcon, ItemNum, List, Tag, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { DimensionWarShop, DimensionWarShopItem } from '@/modes/pve/dimension_war/DimensionWarShop';

const CARD = { width: 196, height: 268 } as const;

/**
 * `_imgNullBg` covers the place of the buy button with a "sold" plate and starts hidden. Both lie
 * outside `_node`, so hiding that node leaves them as they are.
 */
const Offer = (
  <node name="DimensionWarShopItem" {...CARD} is={DimensionWarShopItem}>
    <Frame name="_node" look="row" {...CARD}>
      <Text name="_item_name" lan="" size={font.small} bold y={108} width={180} height={48} />
      <ItemIcon size={100} y={26} />
      <Tag label="_labZhe" lan="" tint={color.gold} width={76} x={-52} y={76} />
    </Frame>
    <TextButton name="_btn_buy" kind="main" width={164} height={52} y={-92}>
      <node name="_imgPrice" width={34} height={34} x={-44}>
        <Sprite />
      </node>
      <Text name="_labPrice" bold tint={color.dark} x={18} width={90} />
    </TextButton>
    <Frame name="_imgNullBg" look="plate" border={8} tint={color.deep} width={164} height={44} y={-92} active={false}>
      <Text lan="dimensionWar_sold" size={font.small} tint={color.soft} width={150} />
    </Frame>
  </node>
);

/**
 * Four offers take 4 * 210 - 14 = 826, so they fit in 840 without scrolling.
 */
export default (
  <Dialog title="dimensionWar_shop" width={940} height={520} is={DimensionWarShop}>
    <ItemNum name="_itemNumGold" x={-360} y={196} />
    <ItemNum name="_itemNumDiamond" x={-200} y={196} />
    <List name="_offers" horizontal width={840} height={CARD.height} space={CARD.width + 14} y={16} cell={Offer} />
    <TextButton name="_btn_go" lan="dimensionWar_leave" y={-192} />
  </Dialog>
);
