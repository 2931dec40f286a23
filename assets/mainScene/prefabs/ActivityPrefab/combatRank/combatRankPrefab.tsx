/*
 * Places the ranking list and a side column next to each other on an activity page.
 */
import { ActivityPage, List, RANK_ROW, RankingSide, RankRow } from '@kit';
import { combatRankItemPrefab, combatRankPrefab } from '@/activities/general/combatRank/combatRankPrefab';

/**
 * List and row are both 90 narrower than the standard rank row, which leaves room for the side
 * column at x 352.
 */
export default (
  <ActivityPage title="combatRank_title" text="combatRank_text" time="_timeCoutdown" is={combatRankPrefab}>
    <List
      name="_scrollview"
      width={RANK_ROW.width - 90}
      height={500}
      space={RANK_ROW.space}
      x={-136}
      cell={<RankRow name="combatRankItemPrefab" width={RANK_ROW.width - 90} is={combatRankItemPrefab} />}
    />
    <RankingSide x={352} />
  </ActivityPage>
);
