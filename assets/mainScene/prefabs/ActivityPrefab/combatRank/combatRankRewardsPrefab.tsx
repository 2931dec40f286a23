/*
 * Builds the dialog of rank rewards: a phase line on top, the player's own strip below it, and a
 * scrolling list of reward bands under that.
 */
import { color, Dialog, Frame, font, Head, ItemList, List, RankBand, Text } from '@kit';
import {
  combatRankRewardsItemPrefab,
  combatRankRewardsPrefab,
} from '@/activities/general/combatRank/combatRankRewardsPrefab';

/**
 * At y 176 and 104 high, the strip reaches down to 124. The list below tops out at 113 (its centre
 * -92 plus half of 410), so making either taller closes the 11 left between them.
 */
const Own = (
  <Frame look="row" tint={color.accent} width={1000} height={104} y={176}>
    <Text name="_labMyRank" lan="" bold x={-440} width={100} />
    <Head x={-340} scaleX={0.76} scaleY={0.76} />
    <Text name="_labName" bold align="left" x={-286} y={14} width={240} />
    <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} align="left" x={-286} y={-16} width={240} />
    <ItemList name="_rewards" columns={5} lines={1} size={80} x={240} />
  </Frame>
);

export default (
  <Dialog title="rank_rewards" width={1070} height={640} is={combatRankRewardsPrefab}>
    <Text name="_labPhase" lan="" size={font.small} tint={color.soft} width={960} y={244} />
    {Own}
    <List
      name="_scrollview"
      width={700}
      height={410}
      space={112}
      y={-92}
      cell={<RankBand name="combatRankRewardsItemPrefab" is={combatRankRewardsItemPrefab} />}
    />
  </Dialog>
);
