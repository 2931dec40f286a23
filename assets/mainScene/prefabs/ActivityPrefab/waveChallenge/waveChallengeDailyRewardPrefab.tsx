/*
 * Lays out a small window with a row of daily rewards; three icons need 2 * 84 + 72 = 240 of its
 * 250.
 */
import { Frame, font, ItemIcon, List, Text } from '@kit';
import { waveChallengeDailyRewardPrefab } from '@/modes/challenge/activity/waveChallengeDailyRewardPrefab';

export default (
  <Frame look="window" width={286} height={146} is={waveChallengeDailyRewardPrefab}>
    <Text lan="wave_daily" size={font.small} y={46} width={250} />
    <List
      name="_rewards"
      horizontal
      width={250}
      height={80}
      space={84}
      y={-20}
      cell={<ItemIcon name="itemIconPrefab" size={72} />}
    />
  </Frame>
);
