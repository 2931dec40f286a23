/*
 * Shows the boss ranking on a full screen: the player's own rank above the list, and the player's
 * rewards in a panel at the right.
 */
import { Frame, font, HomeButton, ItemList, List, OwnRank, RANK_ROW, RankRow, Screen, Text, TextButton } from '@kit';
import { bossRankItemPrefab, bossRankPrefab } from '@/activities/general/bossChallenge/bossRankPrefab';

/**
 * OwnRank and the list share x = -170 so that they line up in one column.
 */
export default (
  <Screen title="rank_title" background="public/img/bg/deck" bar={<HomeButton />} is={bossRankPrefab}>
    <OwnRank x={-170} y={236} />
    <List
      name="_scrollview"
      width={RANK_ROW.width}
      height={500}
      space={RANK_ROW.space}
      x={-170}
      y={-64}
      cell={<RankRow name="bossRankItemPrefab" is={bossRankItemPrefab} />}
    />
    <Frame name="own" width={310} height={584} x={414} y={-20}>
      <Text lan="rank_ownRewards" size={font.body} bold y={254} width={280} />
      <ItemList name="_rewards" columns={3} lines={4} size={80} y={60} />
      <TextButton name="_btnRewards" lan="rank_rewards" kind="main" width={230} y={-244} />
    </Frame>
  </Screen>
);
