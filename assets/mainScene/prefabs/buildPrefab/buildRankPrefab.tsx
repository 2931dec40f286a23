/*
 * Shows the first three places of a ranking, the player's own rank and a button for the details.
 */
import { color, Frame, font, Image, Text, TextButton } from '@kit';
import { buildRankPrefab } from '@/economy/draws/senior/buildRankPrefab';

/**
 * A row's y is 86 - place * 31, so the rows, 30 high, lie at 55, 24 and -7. The name and the level
 * of a row start inactive and share one position, so showing both at once would print one over the
 * other.
 */
export default (
  // Hangs below the place where the pages put it: above it they have their titles.
  <node name="buildRankPrefab" width={260} height={220} is={buildRankPrefab}>
    <Frame look="row" width={260} height={220} x={16} y={-56}>
      <Text name="_labTime" lan="" size={font.tiny} tint={color.soft} y={90} width={250} height={36} />
      {[1, 2, 3].map((place) => (
        <node width={240} height={30} y={86 - place * 31}>
          <Image path={`public/rank/rank${place}`} width={28} height={28} x={-104} />
          <Text name={`_name${place}`} size={font.small} bold align="left" x={-80} width={190} active={false} />
          <Text
            name={`_level${place}`}
            lan="4_activity8"
            size={font.small}
            tint={color.soft}
            align="left"
            x={-80}
            width={190}
            active={false}
          />
        </node>
      ))}
      <Text lan="rank_own" size={font.tiny} tint={color.soft} align="left" x={-118} y={-44} width={110} />
      <Text name="_myRank" lan="" size={font.small} bold align="right" x={118} y={-44} width={110} />
      <TextButton name="_btnDetail" lan="draws_ranking" size={font.small} width={150} height={38} y={-80} />
    </Frame>
  </node>
);
