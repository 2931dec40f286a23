/*
 * A small window around one text, inset 18 at the sides and 10 above and below.
 */
import { Frame, font, Text } from '@kit';
import { tradeTipsPrefab } from '@/economy/trade/tradeTipsPrefab';

export default (
  <Frame look="window" width={300} height={96} is={tradeTipsPrefab}>
    <Text name="_tips" lan="" size={font.small} width={264} height={76} />
  </Frame>
);
