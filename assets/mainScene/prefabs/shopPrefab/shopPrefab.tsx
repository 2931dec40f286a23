/*
 * Lays out the shop: main tabs down the left side, a row of shop tabs above a grid of goods, and a
 * strip for refreshing at the bottom. The three cell files supply both the cells and their
 * measures, so a change of size there moves the lists here too.
 */
import { Column, color, Frame, font, IconButton, Image, ItemNum, List, Row, Screen, Text, TextButton } from '@kit';
import { Sprite, Widget } from '@/engine';
import { shopPrefab } from '@/shops/shopPrefab';
import shop_item, { GOODS } from './shop_item';
import shop_item1, { MAIN_TAB } from './shop_item1';
import shop_item2, { SHOP_TAB } from './shop_item2';

/**
 * The widget pins the row 20 from the right and 12 from the top. `_itemNum2` comes before
 * `_itemNum1` in the row.
 */
const bar = (
  <Row gap={10} height={48}>
    <Widget right={20} top={12} />
    <ItemNum name="_itemNum2" />
    <ItemNum name="_itemNum1" />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);

/**
 * Five columns at a step of 206 make the room 1030 wide.
 */
const ROOM = { width: GOODS.space * 5, height: 566 };

/**
 * The side panel ends at x -418 and the goods frame, 1046 wide around 106, starts at -417, so
 * widening one means moving the other. `_free` and `_pay` share one place; inside it the free
 * button spans 85 to 285 and the paid one -120 to 80, which keeps them apart. The widget insets of
 * 8 match the 16 taken off the list height.
 */
export default (
  <Screen title="shop_title" background="public/img/bg/hangar" bar={bar} is={shopPrefab}>
    <Frame look="row" width={212} height={ROOM.height} x={-524} />
    <List name="_mainTabs" {...MAIN_TAB} height={ROOM.height - 16} x={-524} cell={shop_item1} />
    <Frame width={ROOM.width + 16} height={ROOM.height} x={106}>
      <Frame name="_shopTabsBg" look="row" width={ROOM.width} height={52} y={ROOM.height / 2 - 34} />
      <List
        name="_shopTabs"
        horizontal
        width={ROOM.width - 20}
        height={SHOP_TAB.height}
        space={SHOP_TAB.space}
        y={ROOM.height / 2 - 34}
        cell={shop_item2}
      />
      <List
        name="_goods"
        width={ROOM.width}
        height={ROOM.height - 16}
        space={GOODS.height + 10}
        columns={5}
        cell={shop_item}
      >
        <Widget top={8} bottom={8} />
      </List>
    </Frame>
    <node name="_refresh" width={ROOM.width} height={56} x={106} y={-322}>
      <Row name="_freeTimeOut" gap={8} x={-330} height={30}>
        <Text lan="shop_nextFree" size={font.small} tint={color.soft} width={200} align="right" />
        <Text name="_labTimeOut" size={font.small} bold width={110} align="left" />
      </Row>
      <Text name="_lab5Refresh" lan="shop_fixedRefresh" size={font.small} tint={color.soft} x={-330} width={360} />
      <node name="_free" width={600} height={56} x={220}>
        <Text name="_labFree" size={font.body} bold align="right" x={60} />
        <TextButton name="_btnFreeRefresh" lan="shop_freeRefresh" width={200} height={52} x={185} />
      </node>
      {/* The second tap of a hasty finger on the last free refresh must not pay: this button stands beside that one. */}
      <node name="_pay" width={600} height={56} x={220}>
        <Column align="end" x={200} gap={0}>
          <Text lan="shop_refreshesLeft" size={font.tiny} tint={color.soft} align="right" width={170} />
          <Text name="_labPaid" size={font.small} bold align="right" width={170} />
        </Column>
        <TextButton name="_btnPayRefresh" label="_labCost" width={200} height={52} x={-20}>
          <node name="_imgCost" width={36} height={36} x={-60}>
            <Sprite />
          </node>
          <Image path="kit/iconReset" width={26} height={26} x={66} />
        </TextButton>
      </node>
    </node>
  </Screen>
);
