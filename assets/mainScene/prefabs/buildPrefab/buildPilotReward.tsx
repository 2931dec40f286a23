/*
 * Lists the draw rates in a dialog, two cells to a row, with an item icon and its rate in a cell.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Text } from '@kit';
import { buildPilotItem } from '@/economy/draws/pilots/buildPilotItem';
import { buildPilotReward } from '@/economy/draws/pilots/buildPilotReward';

const CELL = { width: 260, height: 104 };

const cell = (
  <Frame name="buildPilotItem" look="row" {...CELL} is={buildPilotItem}>
    <ItemIcon size={84} x={-78} />
    <Text name="_labRate" lan="" size={font.body} bold tint={color.gold} align="left" x={-20} width={140} />
  </Frame>
);

/**
 * Two cells take 520 of the 548 width, and rows step by 104 + 10 = 114.
 */
export default (
  <Dialog title="draws_rates" width={640} height={500} is={buildPilotReward}>
    <List name="_list" width={548} height={372} y={-30} space={CELL.height + 10} columns={2} cell={cell} />
  </Dialog>
);
