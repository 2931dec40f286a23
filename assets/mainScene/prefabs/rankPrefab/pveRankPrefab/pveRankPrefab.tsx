/*
 * Lays out the ranking screen with local and cross tabs, a list and the player's own rank.
 * pveRankPrefab sits on the screen and pveRankPrefabItem on each row.
 */
import { HomeButton, List, OwnRank, RANK_ROW, RankRow, Screen, Tab, TextButton } from '@kit';
import { ToggleGroup } from '@/engine';
import { pveRankPrefab, pveRankPrefabItem } from '@/modes/pve/boss_campaign/pveRankPrefab';

const { width, space } = RANK_ROW;

/**
 * At width / 2 - 95 the 190 wide reward button ends flush with the right edge of the list.
 */
export default (
  <Screen title="rank_title" background="public/img/bg/deck" bar={<HomeButton />} is={pveRankPrefab}>
    <node name="_tabs" width={400} height={54} x={-240} y={246}>
      <ToggleGroup />
      <Tab name="_btnThisServer" lan="rank_local" x={-90} />
      <Tab name="_btnCrossServer" lan="rank_cross" x={80} />
    </node>
    <TextButton name="_btn_reward" lan="rank_rewards" width={190} height={50} x={width / 2 - 95} y={246} />
    <List
      name="_scrollview"
      width={width}
      height={430}
      space={space}
      y={-6}
      cell={<RankRow name="pveRankPrefabItem" is={pveRankPrefabItem} />}
    />
    <OwnRank y={-290} />
  </Screen>
);
