/*
 * Lays out the rank rewards of a tier, with one tab for the guild and one for its members. Both
 * tabs stand over a single list, so the component decides whose rewards fill it.
 */
import { Dialog, font, List, RankBand, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { guildWarStageRewardPrefab } from '@/guild/war/guildWarStageRewardPrefab';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';

/**
 * Width of the list alone; the band gets no width from here. guildWar2RewardsPrefab repeats this
 * 700 and the spacing of 112 for the same band.
 */
const WIDTH = 700;

export default (
  <Dialog title="rank_rewards" width={780} height={600} is={guildWarStageRewardPrefab}>
    <node name="_tabs" width={400} height={50} y={206}>
      <ToggleGroup />
      <Tab name="_guild" lan="gvg_guildRewards" size={font.small} width={180} height={46} x={-96} />
      <Tab name="_people" lan="gvg_memberRewards" size={font.small} width={180} height={46} x={96} />
    </node>
    <List
      name="_bands"
      width={WIDTH}
      height={440}
      y={-50}
      space={112}
      cell={<RankBand name="rankSingleRewardItem" is={rankSingleRewardItem} />}
    />
  </Dialog>
);
