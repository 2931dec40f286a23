/*
 * Lays out a ranking with three figures above a list of ranks, and a side panel at the right.
 */
import { ActivityPage, color, Figure, font, List, RANK_ROW, RankingSide, RankRow, Text } from '@kit';
import { virtualRankItemPrefab, virtualRankPrefab } from '@/activities/festival/panels/virtualRankPrefab';
import { combatRankItemPrefab } from '@/activities/general/combatRank/combatRankPrefab';

/**
 * Used for both the list and its rows, so that they stay equally wide.
 */
const WIDTH = RANK_ROW.width - 90;

/**
 * The place number goes into the node name, so the figures can stand in the order 2, 1, 3 with the
 * first in the middle and still be told apart.
 */
const Place = ({ place, x }: { place: number; x: number }) => (
  <Figure name={`_place${place}`} x={x} is={virtualRankItemPrefab}>
    <Text name="_labLike" lan="" size={font.tiny} tint={color.gold} width={200} y={-78} />
  </Figure>
);

export default (
  <ActivityPage title="virtualRank_title" text="virtualRank_text" time="_timeCoutdown" is={virtualRankPrefab}>
    <node x={-136} y={146}>
      <Place place={2} x={-230} />
      <Place place={1} x={0} />
      <Place place={3} x={230} />
    </node>
    <List
      name="_scrollview"
      width={WIDTH}
      height={280}
      space={RANK_ROW.space}
      x={-136}
      y={-112}
      cell={<RankRow name="combatRankItemPrefab" width={WIDTH} is={combatRankItemPrefab} />}
    />
    <RankingSide x={352} />
  </ActivityPage>
);
