/*
 * Combines rank tabs with two lists on the same spot, one of rank bands and one of milestones.
 * They would cover each other, so rankReward has to show one at a time.
 */
import { color, Dialog, Frame, font, Head, ItemIcon, List, RankBand, RankTabs, Text, TextButton } from '@kit';
import { rankReward } from '@/rankings/rankReward';
import { rankRewardItem } from '@/rankings/rankRewardItem';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';

/**
 * Both lists spread this and the hint takes x and width from it, so they stay aligned when it
 * changes.
 */
const LIST = { width: 700, height: 460, x: 112, y: -28, space: 112 };

/**
 * One row holds the nodes of several states. _nodeReach and _labWait overlap on the left, and
 * _btnReceive, _btnReceived and _labNotFinished share x 284, so rankRewardItem has to pick among
 * them. At 104 high on a step of 112, rows keep 8 between them.
 */
const Milestone = (
  <Frame name="rankRewardItem" look="row" width={LIST.width} height={104} is={rankRewardItem}>
    <Text name="_labTitle" lan="" bold align="left" x={-330} y={26} width={470} />
    <node name="_nodeReach" width={460} height={48} x={-100} y={-20}>
      <Head x={-206} scaleX={0.44} scaleY={0.44} />
      <Text name="_labName" size={font.small} align="left" x={-174} width={170} />
      <Text name="_labTime" lan="" size={font.tiny} tint={color.soft} align="left" x={6} width={220} />
    </node>
    <Text name="_labWait" lan="rank_nobodyYet" size={font.small} tint={color.soft} align="left" x={-330} y={-18} />
    <ItemIcon size={76} x={178} />
    <TextButton name="_btnReceive" lan="rank_claim" kind="main" size={font.small} width={108} height={44} x={284} />
    <Text name="_btnReceived" lan="rank_claimed" size={font.small} tint={color.good} x={284} width={108} />
    <Text name="_labNotFinished" lan="rank_open" size={font.small} tint={color.soft} x={284} width={108} />
  </Frame>
);

export default (
  <Dialog title="rank_rewards" width={1010} height={600} is={rankReward}>
    <RankTabs height={460} x={-370} y={-28} />
    <List name="_bands" {...LIST} cell={<RankBand name="rankSingleRewardItem" is={rankSingleRewardItem} />} />
    <List name="_milestones" {...LIST} cell={Milestone} />
    <Text name="_labHint" lan="" size={font.tiny} tint={color.soft} x={LIST.x} y={-276} width={LIST.width} />
  </Dialog>
);
