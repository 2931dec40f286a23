/*
 * Pairs a column of rank tabs with _nodeRank, an empty node beside it. That node is 790 by 600,
 * the size of PveFortRank. The reward button below the tabs carries a Reminder.
 */
import { Frame, HomeButton, RankTabs, Screen, TextButton } from '@kit';
import { part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { rankPrefab } from '@/rankings/rankPrefab';

export default (
  <Screen title="rank_title" background="public/img/bg/deck" bar={<HomeButton />} is={rankPrefab}>
    <Frame width={232} height={600} x={-480} y={-42}>
      <RankTabs height={500} y={36} />
      <TextButton name="_btn_reward" lan="rank_rewards" kind="main" width={196} y={-258}>
        {part(Reminder)}
      </TextButton>
    </Frame>
    <node name="_nodeRank" width={790} height={600} x={84} y={-42} />
  </Screen>
);
