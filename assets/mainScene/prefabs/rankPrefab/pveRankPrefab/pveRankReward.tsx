/*
 * Shows reward bands in one list under two tabs, local and cross. The row script is also used by
 * rankSingleReward and rankReward, so a change to the nodes it needs touches all three dialogs.
 */
import { Dialog, List, RankBand, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { pveRankReward } from '@/modes/pve/boss_campaign/pveRankReward';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';

const WIDTH = 700;

export default (
  <Dialog title="rank_rewards" width={780} height={600} is={pveRankReward}>
    <node name="_tabs" width={400} height={54} y={196}>
      <ToggleGroup />
      <Tab name="_btn1" lan="rank_local" x={-85} />
      <Tab name="_btn2" lan="rank_cross" x={85} />
    </node>
    <List
      name="_bands"
      width={WIDTH}
      height={430}
      space={112}
      y={-62}
      cell={<RankBand name="rankSingleRewardItem" is={rankSingleRewardItem} />}
    />
  </Dialog>
);
