/*
 * Lists reward bands, with a help line that starts inactive. The list ends at y -240 and the help
 * line begins at -243, so a taller list would run into it.
 */
import { color, Dialog, font, List, RankBand, Text } from '@kit';
import { rankSingleReward, rankSingleRewardItem } from '@/rankings/rankSingleReward';

const WIDTH = 700;

export default (
  <Dialog title="rank_rewards" width={780} height={560} is={rankSingleReward}>
    <List
      name="_bands"
      width={WIDTH}
      height={440}
      space={112}
      y={-20}
      cell={<RankBand name="rankSingleRewardItem" is={rankSingleRewardItem} />}
    />
    <node name="_help" width={WIDTH} height={30} y={-258} active={false}>
      <Text name="_desc" lan="" size={font.small} tint={color.soft} width={WIDTH} />
    </node>
  </Dialog>
);
