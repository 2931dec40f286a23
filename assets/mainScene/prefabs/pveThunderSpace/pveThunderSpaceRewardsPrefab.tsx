/*
 * Lays out a dialog that lists grades, each with a score picture and a row of four reward columns.
 * The picture's Sprite names no image here; pveThunderSpaceRewardsItemPrefab sits on each row.
 */
import { Dialog, Frame, ItemList, List } from '@kit';
import { Sprite } from '@/engine';
import { pveThunderSpaceRewardsItemPrefab, pveThunderSpaceRewardsPrefab } from '@/modes/pve/thunder_space/floorPopups';

/**
 * With the gap of 8 a row takes 112, so the list shows nearly four grades.
 */
const ROW = { width: 600, height: 104 } as const;

const Grade = (
  <Frame name="pveThunderSpaceRewardsItemPrefab" look="row" {...ROW} is={pveThunderSpaceRewardsItemPrefab}>
    <node name="_imgScore" width={96} height={72} x={-220}>
      <Sprite />
    </node>
    <ItemList name="_rewards" columns={4} lines={1} size={84} x={80} />
  </Frame>
);

export default (
  <Dialog title="thunder_grades" width={680} height={560} is={pveThunderSpaceRewardsPrefab}>
    <List name="_grades" width={ROW.width} height={430} y={-30} space={ROW.height + 8} cell={Grade} />
  </Dialog>
);
