/*
 * Lays out the ranking page in two parts: the player's own rank above the scrolling list on the
 * left, and a frame with the player's rewards on the right.
 */
import { ActivityPage, Frame, font, ItemList, List, OwnRank, RANK_ROW, RankRow, Text, TextButton } from '@kit';
import {
  reinforcementRanksItemPrefab,
  reinforcementRanksPrefab,
} from '@/activities/general/reinforcement/reinforcementRanksPrefab';

/**
 * The own-rank row, the list and its cells share this width so their columns line up; it is 90
 * narrower than the kit's row to make room for the reward frame, which starts at x 352 - 132 =
 * 220.
 */
const WIDTH = RANK_ROW.width - 90;
const LEFT = -136;

export default (
  <ActivityPage
    title="reinforcement_rank"
    text="reinforcement_rankText"
    time="_timeCoutdown"
    is={reinforcementRanksPrefab}
  >
    <OwnRank width={WIDTH} x={LEFT} y={208} />
    <List
      name="_scrollview"
      width={WIDTH}
      height={408}
      space={RANK_ROW.space}
      x={LEFT}
      y={-46}
      cell={<RankRow name="reinforcementRanksItemPrefab" width={WIDTH} is={reinforcementRanksItemPrefab} />}
    />
    <Frame name="own" width={264} height={498} x={352} y={-1}>
      <Text lan="rank_ownRewards" size={font.body} bold y={212} width={240} />
      <ItemList name="_rewards" columns={2} lines={2} size={84} y={90} />
      <TextButton name="_btnRewards" lan="rank_rewards" kind="main" width={210} y={-202} />
    </Frame>
  </ActivityPage>
);
