/*
 * Lays out the abyss rewards dialog as a vertical list of grades, where each row pairs a score
 * picture with its own horizontal list of prizes. The sprite has no picture here; it gets one at
 * run time.
 */
import { Dialog, Frame, List, PrizeCell } from '@kit';
import { Sprite } from '@/engine';
import { pveAbyssRewardsItemPrefab, pveAbyssRewardsPrefab } from '@/modes/pve/abyss/pveAbyssRewardsPrefab';

const ROW = { width: 640, height: 128 } as const;

const Grade = (
  <Frame name="pveAbyssRewardsItemPrefab" look="row" {...ROW} is={pveAbyssRewardsItemPrefab}>
    <node name="_imgScore" width={96} height={72} x={-246}>
      <Sprite />
    </node>
    <List name="_rewards" horizontal width={460} height={120} x={70} space={112} cell={<PrizeCell />} />
  </Frame>
);

/**
 * `space` is the pitch from row to row: 128 + 8 = 136, so the height of 410 shows three rows
 * (408).
 */
export default (
  <Dialog title="7_abyss6" width={720} height={540} is={pveAbyssRewardsPrefab}>
    <List name="_grades" width={ROW.width} height={410} y={-28} space={ROW.height + 8} cell={Grade} />
  </Dialog>
);
