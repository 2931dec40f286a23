/*
 * Lists the rank rewards as bands under a line of explanation. Bands step by 112, so the height of
 * 440 shows nearly four.
 */
import { color, Dialog, font, List, RankBand, Text } from '@kit';
import { pveFARankPrefab } from '@/rankings/pveFARankPrefab';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';

const WIDTH = 700;

export default (
  <Dialog title="3_pvpPointsRaceReward1" width={780} height={580} is={pveFARankPrefab}>
    <Text lan="3_pvpPointsRaceReward2" size={font.small} tint={color.soft} y={206} width={WIDTH} />
    <List
      name="_bands"
      width={WIDTH}
      height={440}
      space={112}
      y={-40}
      cell={<RankBand name="rankSingleRewardItem" is={rankSingleRewardItem} />}
    />
  </Dialog>
);
