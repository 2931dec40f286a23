/*
 * Lays out the bag as two full-size layers on one screen: the tabs with their grid of items, and
 * the selling view, which starts inactive. Both take their grids from the same cell measures and
 * their buttons from the same bottom line, so they look alike when one replaces the other. Each
 * layer uses its own cell prefab over the shared `Card`.
 */
import { color, Frame, font, IconButton, ItemNum, List, Row, Screen, Tab, Text, TextButton } from '@kit';
import { bagItemSalesGet } from '@/bag/bagItemSalesGet';
import { bagPrefab } from '@/bag/bagPrefab';
import { bagSales } from '@/bag/bagSales';
import { BagType } from '@/bag/itemKinds';
import { type Piece, ToggleGroup, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import bagItem, { CARD, Card } from './bagItem';
import bagItemSales from './bagItemSales';

/**
 * The order sets the places from top to bottom. The type becomes the node name of the tab, so
 * changing a number here also renames the node.
 */
const TABS: readonly [type: number, lan: string][] = [
  [BagType.use, 'bag_use'],
  [4, 'bag_material'],
  [BagType.piece, 'bag_piece'],
  [BagType.equip, 'bag_equip'],
  [BagType.chip, 'bag_chip'],
];
const SIZE = { width: 1280, height: 720 };
/**
 * Leaves 8 between cards: 122 + 8 makes a column of 130, and 148 + 8 a row step of 156.
 */
const CELL = { width: CARD.width + 8, space: CARD.height + 8 };
/**
 * Derives the list's width from its columns, so no card is cut off: 8 columns take 1040 in a frame
 * of 1064, 7 take 910 in 934, and 2 take 260 in 286.
 */
const cells = (columns: number) => ({ columns, width: CELL.width * columns, space: CELL.space });
const bottom = { height: 52, y: -318 };

const bar = (
  <Row gap={12} height={48}>
    <Widget right={20} top={12} />
    <ItemNum name="_itemNumGold" />
    <ItemNum name="_itemNumDiamond" />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);

/**
 * Batch use, compose and chip compound all sit at x 530, so just one of them can be usefully shown
 * at a time. The tabs step down by 70 from 236, which puts the fifth at -44.
 */
const Items = (): Piece => (
  <node name="_item" {...SIZE}>
    <Frame look="row" width={184} height={566} x={-541} />
    <node name="_tabs" {...SIZE}>
      <ToggleGroup />
      {TABS.map(([type, lan], i) => (
        <Tab
          name={`${type}`}
          is={Reminder}
          lan={lan}
          side
          size={font.head}
          width={170}
          height={62}
          x={-540}
          y={236 - i * 70}
        />
      ))}
    </node>
    <Frame width={1064} height={566} x={92} y={0} />
    <List name="_items" {...cells(8)} height={552} x={92} cell={bagItem} />
    <Text name="_labEmpty" lan="bag_empty" size={font.head} tint={color.soft} x={92} />
    <TextButton name="_btnSales" lan="bag_sell" width={180} {...bottom} x={-346} />
    <TextButton name="_btnResources" lan="bag_resources" width={180} {...bottom} x={-146} />
    <TextButton name="_btnBatchUse" lan="bag_batchUse" kind="main" width={180} {...bottom} x={530} />
    <TextButton name="_btnPieceCom" lan="bag_compose" kind="main" width={180} {...bottom} x={530} />
    <TextButton
      name="_btnChipCompound"
      is={Reminder}
      lan="bag_chipCompound"
      kind="main"
      width={180}
      {...bottom}
      x={530}
    />
  </node>
);

/**
 * The proceeds at the right use the bare `Card` with a component of their own, without the use tag
 * or the selection layer. `_btnSell` takes the same place as the main buttons of `Items`, so the
 * two layers can't be shown together without overlapping.
 */
const Sales = (): Piece => (
  <node name="_sales" {...SIZE} active={false} is={bagSales}>
    <Frame width={934} height={566} x={-148} />
    <List name="_salesItems" {...cells(7)} height={552} x={-148} cell={bagItemSales} />
    <Text name="_labUnsaleable" lan="bag_unsaleable" size={font.head} tint={color.soft} x={-148} />
    <Frame width={286} height={566} x={476}>
      <Text lan="bag_proceeds" size={font.head} bold tint={color.gold} y={254} />
      <Text lan="bag_selected" size={font.small} tint={color.soft} align="right" x={20} y={222} />
      <Text name="_labSelected" size={font.small} bold align="left" x={30} y={222} />
      <List
        name="_salesGets"
        {...cells(2)}
        height={470}
        y={-36}
        cell={<Card name="bagItemSalesGet" is={bagItemSalesGet} />}
      />
    </Frame>
    <TextButton name="_btnSalesCancel" lan="3_common1" width={180} {...bottom} x={330} />
    <TextButton name="_btnSell" lan="bag_sell" kind="main" width={180} {...bottom} x={530} />
  </node>
);

export default (
  <Screen title="bag_title" bar={bar} is={bagPrefab}>
    <Items />
    <Sales />
  </Screen>
);
