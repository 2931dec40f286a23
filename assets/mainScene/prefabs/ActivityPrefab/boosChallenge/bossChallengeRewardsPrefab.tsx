/*
 * Lists the boss challenge's damage tiers in a dialog, each row with its name, damage and rewards,
 * under a header for the tier reached and the damage.
 */
import { color, Dialog, Frame, font, ItemList, List, Text } from '@kit';
import {
  bossChallengeRewardsItemPrefab,
  bossChallengeRewardsPrefab,
} from '@/activities/general/bossChallenge/bossChallengeRewardsPrefab';

/**
 * Rows and list share this width so that a row fills the list.
 */
const WIDTH = 760;

/**
 * Rows are 104 high and the list sets them 112 apart, which leaves a gap of 8.
 */
const Tier = (
  <Frame
    name="bossChallengeRewardsItemPrefab"
    look="row"
    width={WIDTH}
    height={104}
    is={bossChallengeRewardsItemPrefab}
  >
    <Text name="_labTier" lan="" bold align="left" x={-360} y={18} width={260} />
    <Text name="_labDamage" lan="" size={font.small} tint={color.soft} align="left" x={-360} y={-16} width={260} />
    <ItemList name="_rewards" columns={4} lines={1} size={84} x={180} />
  </Frame>
);

export default (
  <Dialog title="bossChallenge_tiers" width={830} height={600} is={bossChallengeRewardsPrefab}>
    <Text name="_labReached" lan="" tint={color.gold} align="left" x={-376} y={208} width={360} />
    <Text name="_labDamage" bold align="right" x={376} y={208} width={360} />
    <List name="_scrollview" width={WIDTH} height={440} space={112} y={-44} cell={Tier} />
  </Dialog>
);
