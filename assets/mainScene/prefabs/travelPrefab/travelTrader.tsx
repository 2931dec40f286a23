/*
 * Shows a trader's goods with the time of the next refresh above them. The label ends at 10 and
 * the time starts at 20, so they stay together at any length.
 */
import { color, Dialog, font, Text } from '@kit';
import { travelTrader } from '@/economy/travel/trader/travelTrader';
import { Offers } from './offers';

export default (
  <Dialog title="travel_trader" width={820} height={560} is={travelTrader}>
    <Text lan="travel_traderLeave" size={font.small} tint={color.soft} align="right" x={10} y={188} width={340} />
    <Text name="_txtRefeshTime" lan="" size={font.small} bold tint={color.gold} align="left" x={20} y={188} />
    <Offers y={-40} />
  </Dialog>
);
