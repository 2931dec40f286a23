/*
 * Lays out the rewards of the matched war under three tabs. Tasks use the card shared with the
 * season rewards, ranks use the kit's band.
 */
import { color, Dialog, font, List, RankBand, TASK_ITEM, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { guildWar2RewardsItemPrefab, guildWar2RewardsPrefab } from '@/guild/matched/guildWar2RewardsPrefab';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';
import { WarTask } from '../guildWar/guildWarSeasonRewardItemPrefab';

const TABS = [
  ['_toggle1', 'gvg2_tasks'],
  ['_toggle2', 'gvg2_guilds'],
  ['_toggle3', 'gvg2_players'],
] as const;
/**
 * Both lists take the same place, so the component must show one at a time. With three tabs over
 * two lists, at least two tabs have to share one.
 */
const list = { height: 440, y: -50 };

export default (
  <Dialog title="gvg2_rewards" width={980} height={620} is={guildWar2RewardsPrefab}>
    <node name="_tabs" width={580} height={50} y={214}>
      <ToggleGroup />
      {TABS.map(([name, lan], i) => (
        <Tab name={name} lan={lan} size={font.small} width={180} height={46} x={(i - 1) * 194} />
      ))}
    </node>
    <List
      name="_scrollviewRight"
      width={TASK_ITEM.width}
      {...list}
      space={TASK_ITEM.space}
      cell={<WarTask name="guildWar2RewardsItemPrefab" is={guildWar2RewardsItemPrefab} />}
    />
    <List
      name="_scrollviewRight2"
      width={700}
      {...list}
      space={112}
      cell={<RankBand name="rankSingleRewardItem" is={rankSingleRewardItem} />}
    />
    <Text name="_tip" lan="gvg2_none" tint={color.soft} />
  </Dialog>
);
