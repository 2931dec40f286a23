/*
 * Lays out the overview of commander attributes: a grid of named totals above a row of cards, each
 * card with its own list of attributes. Both use Detail for a line, with the name in the grid and
 * without it in the narrow cards.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { commanderAttributeItem, commanderAttributePrefab } from '@/fleet/commander/wheel/commanderAttributePrefab';
import { Detail } from './commanderDetail';

/**
 * The lower list scrolls sideways, so its pitch comes from the width: 186 + 12 = 198, and 990
 * shows five cards.
 */
const CARD = { width: 186, height: 330 };

const card: Piece = (
  <Frame name="commanderAttributeItem" look="row" {...CARD} is={commanderAttributeItem}>
    <node name="_sp" width={60} height={60} y={124}>
      <Sprite />
    </node>
    <Text name="_name" lan="" size={font.small} bold tint={color.gold} width={170} y={80} />
    <List name="_lines" width={130} height={230} y={-54} space={38} cell={<Detail width={130} />} />
  </Frame>
);

export default (
  <Dialog title="command_attributes" width={1060} height={620} is={commanderAttributePrefab}>
    <List name="_layer" width={980} height={100} y={170} columns={3} space={46} cell={<Detail named width={300} />} />
    <List name="_layer1" width={990} height={CARD.height} y={-96} space={CARD.width + 12} horizontal cell={card} />
  </Dialog>
);
