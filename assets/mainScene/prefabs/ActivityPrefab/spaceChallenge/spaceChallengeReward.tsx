/*
 * Lists the reward for each rank band under a line of text, with the general single-rank reward
 * component on each band.
 */
import { color, Dialog, font, List, RankBand, Text } from '@kit';
import { spaceChallengeReward } from '@/modes/challenge/activity/spaceChallenge';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';

/**
 * Shared by text and list; the 780 dialog leaves 40 on either side.
 */
const WIDTH = 700;
const band = <RankBand name="rankSingleRewardItem" is={rankSingleRewardItem} />;

export default (
  <Dialog title="8_spaceChallenge_5" width={780} height={580} is={spaceChallengeReward}>
    <Text lan="8_spaceChallenge_1" size={font.small} tint={color.soft} y={206} width={WIDTH} />
    <List name="_bands" width={WIDTH} height={440} space={112} y={-40} cell={band} />
  </Dialog>
);
