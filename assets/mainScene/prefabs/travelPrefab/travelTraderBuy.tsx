/*
 * Adds one line of rich text to the shared amount picker, for `travelTraderBuy` to fill.
 */
import { AmountPicker, Rich } from '@kit';
import { travelTraderBuy } from '@/economy/travel/trader/travelTraderBuy';

export default (
  <AmountPicker title="travel_buy" is={travelTraderBuy}>
    <Rich name="_richtext" y={-108} width={400} />
  </AmountPicker>
);
