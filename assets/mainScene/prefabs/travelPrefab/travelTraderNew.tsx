/*
 * Shows the goods of a trader met on the way: the same list as in `travelTrader`, under a hint and
 * without a refresh time.
 */
import { color, Dialog, font, Text } from '@kit';
import { travelTraderNew } from '@/economy/travel/trader/travelTraderNew';
import { Offers } from './offers';

export default (
  <Dialog title="travel_traderMet" width={820} height={560} is={travelTraderNew}>
    <Text lan="travel_traderHint" size={font.small} tint={color.soft} y={188} width={700} />
    <Offers y={-40} />
  </Dialog>
);
