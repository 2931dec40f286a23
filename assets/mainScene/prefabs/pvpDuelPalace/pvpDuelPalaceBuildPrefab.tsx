/*
 * A star button with a tip bubble 66 above it; the bubble starts active, and
 * `pvpDuelPalaceBuildPrefab` runs both.
 */
import { Frame, font, IconButton, Text } from '@kit';
import { pvpDuelPalaceBuildPrefab } from '@/modes/duel/palaceLuck';

export default (
  <node width={60} height={60} is={pvpDuelPalaceBuildPrefab}>
    <IconButton name="_luckStar" icon="iconStar" width={56} height={56} />
    <Frame name="_layer" look="bubble" border={20} width={260} height={64} y={66}>
      <Text lan="duel_luckyTip" size={font.small} width={236} />
    </Frame>
  </node>
);
