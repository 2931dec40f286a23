/*
 * Lays out the gift dialog as a horizontal row of cards joined by a progress line. A card has its
 * goods, old and new price and buying state in a panel, and below that its piece of the line with
 * a ring and the floor.
 */
import { Bar, color, Dialog, Frame, font, Image, ItemList, Line, List, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pvePhantomHallGift, pvePhantomHallGiftItem } from '@/modes/pve/phantom_hall/pvePhantomHallGift';

const CARD = { width: 250, height: 400 } as const;

/**
 * The two bars are 125 wide and centred at -62.5 and 62.5, so they meet under the ring and reach
 * both card edges. The thin Line comes after the old price and strikes it through. _btnBuy,
 * _bought and _notReached share y -104, so only one of them can sensibly be visible.
 */
const Gift = (
  <node name="pvePhantomHallGiftItem" {...CARD} is={pvePhantomHallGiftItem}>
    <Frame look="panel" width={CARD.width - 16} height={310} y={45}>
      <ItemList name="_items" columns={2} lines={1} size={88} y={90} />
      <Text name="_labOldPrice" size={font.small} tint={color.soft} align="left" x={-34} y={2} width={100} />
      <Line width={44} x={-14} y={2} />
      <node name="_iconPrice" width={36} height={36} x={-54} y={-24}>
        <Sprite />
      </node>
      <Text name="_labPrice" bold tint={color.gold} align="left" x={-34} y={-28} width={100} />
      <TextButton name="_btnBuy" lan="drill_buy" kind="main" width={180} y={-104} />
      <Text name="_bought" lan="drill_bought" tint={color.good} y={-104} width={180} />
      <Text name="_notReached" lan="rift_unreached" tint={color.soft} y={-104} width={180} />
    </Frame>
    <Bar name="_barBefore" width={CARD.width / 2} height={8} tint={color.gold} x={-CARD.width / 4} y={-140} />
    <Bar name="_barBehind" width={CARD.width / 2} height={8} tint={color.gold} x={CARD.width / 4} y={-140} />
    <Image path="kit/ring" tint={color.gold} width={30} height={30} y={-140} />
    <Text name="_labFloor" lan="" size={font.small} bold y={-174} width={200} />
  </node>
);

/**
 * Cards follow one another at exactly their own width; any gap would break the progress line
 * between neighbours.
 */
export default (
  <Dialog title="drill_gifts" width={1120} height={560} stays is={pvePhantomHallGift}>
    <List name="_gifts" horizontal width={1040} height={CARD.height} y={-30} space={CARD.width} cell={Gift} />
  </Dialog>
);
