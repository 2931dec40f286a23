/*
 * Builds the reward dialog from two layers under one row of main tabs. The first layer has group
 * tabs and rank bands, the second a longer list of claim rows; the nodes are named for
 * pvpQualifyingReward to find.
 */
import { CLAIM_ROW, ClaimRow, Dialog, font, Layer, List, RankBand, Tab, Text } from '@kit';
import { type Piece, ToggleGroup } from '@/engine';
import {
  pvpQualifyingReward,
  pvpQualifyingRewardItem,
  pvpQualifyingRewardItem1,
} from '@/modes/qualifying/pvpQualifyingReward';

/**
 * The second list overrides height and y after the spread: its top rises from 130 to 190, as it
 * has no group tabs above it, and its bottom stays at -270.
 */
const LIST = { width: CLAIM_ROW.width, height: 400, y: -70 };
const MAIN = ['qualifying_rankRewards', 'qualifying_dayRewards', 'qualifying_battleRewards'];
const GROUPS = ['5_pvpQualifying2', '5_pvpQualifying3', '5_pvpQualifying4'];

const Battles = (
  <ClaimRow
    name="pvpQualifyingRewardItem1"
    title="_labCount"
    received="_labReceive"
    ahead="_labNotComplete"
    hasBar={false}
    is={pvpQualifyingRewardItem1}
  >
    <Text name="_labeProgress" size={font.small} align="left" x={-200} width={100} />
  </ClaimRow>
);

/**
 * Numbers the tabs from 1, so i = 0 becomes _toggleMain1 at x -230. The spacing centres three tabs
 * and no other count.
 */
const Tabs = ({ names, lans, y }: { names: string; lans: readonly string[]; y: number }): Piece => (
  <node width={700} height={44} y={y}>
    <ToggleGroup />
    {lans.map((lan, i) => (
      <Tab name={`${names}${i + 1}`} lan={lan} size={font.small} width={220} height={44} x={230 * (i - 1)} />
    ))}
  </node>
);

export default (
  <Dialog title="5_pvpQualifying19" width={1040} height={650} is={pvpQualifyingReward}>
    <Tabs names="_toggleMain" lans={MAIN} y={216} />
    <Layer name="_bgMgRecord1">
      <Tabs names="_toggleSub" lans={GROUPS} y={160} />
      <List
        name="_scrollviewR1"
        {...LIST}
        space={112}
        cell={<RankBand name="pvpQualifyingRewardItem" width={LIST.width} is={pvpQualifyingRewardItem} />}
      />
    </Layer>
    <Layer name="_bgMgRecord2">
      <List name="_scrollviewR2" {...LIST} height={460} y={-40} space={CLAIM_ROW.height + 8} cell={Battles} />
    </Layer>
  </Dialog>
);
