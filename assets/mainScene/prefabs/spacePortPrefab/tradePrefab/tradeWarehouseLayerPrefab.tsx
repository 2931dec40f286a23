/*
 * Shows the goods held in a small window: a fill text, column headings and a scrolling list, with
 * a text for the empty case lying over the list area.
 */
import { color, Frame, font, IconButton, List, Text } from '@kit';
import { tradeWarehouseLayerPrefab } from '@/economy/trade/tradeWarehouseLayerPrefab';
import { BlockInput } from '@/engine';

/**
 * Shared heading style. The headings stand at x 50 and 146, matching itemNum and itemPrice in Row,
 * so move a heading and its column together.
 */
const head = { size: font.tiny, tint: color.soft, y: 92 } as const;

/**
 * Rows are 38 high and the list steps by 44, which leaves a gap of 6.
 */
const Row = () => (
  <Frame look="row" width={400} height={38}>
    <Text name="itemName" lan="" size={font.small} bold align="left" x={-186} width={180} />
    <Text name="itemNum" size={font.small} x={50} width={80} />
    <Text name="itemPrice" size={font.small} x={146} width={80} />
  </Frame>
);

export default (
  <Frame look="window" width={450} height={290} is={tradeWarehouseLayerPrefab}>
    <BlockInput />
    <Text lan="trade_warehouse" bold align="left" x={-200} y={118} width={200} />
    <Text name="_labFill" size={font.small} tint={color.gold} x={60} y={118} width={120} />
    <IconButton name="_btnClose" icon="iconClose" width={40} height={40} x={194} y={116} />
    <Text lan="trade_held" {...head} x={50} width={80} />
    <Text lan="trade_paid" {...head} x={146} width={80} />
    <List name="_scrollview" width={410} height={206} space={44} y={-28} cell={<Row />} />
    <Text name="_labEmpty" lan="trade_nothing" size={font.small} tint={color.soft} y={-20} />
  </Frame>
);
