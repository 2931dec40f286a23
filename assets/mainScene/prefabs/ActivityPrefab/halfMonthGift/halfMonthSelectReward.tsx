/*
 * Shows a dialog for choosing a reward: details of an item above, the candidates in a centred row,
 * then cancel and confirm.
 */
import { Dialog, List, Row, TextButton } from '@kit';
import { halfMonthSelectReward } from '@/economy/gifts/halfMonth/halfMonthSelectReward';
import itemIconSelect from '../../../../public/prefabs/itemIconSelect';
import { ItemInfo } from '../../../../public/prefabs/itemInfo/itemInfo';

/**
 * The wrapper node `info` carries the 0.75 scale, so the shared item panel keeps its own layout.
 * Five candidates at 118 take 590 of the 600 width.
 */
export default (
  <Dialog title="halfMonth_choose" width={680} height={640} is={halfMonthSelectReward}>
    <node name="info" y={80} scaleX={0.75} scaleY={0.75}>
      <ItemInfo name="_itemInfo" />
    </node>
    <List
      name="_items"
      horizontal
      width={600}
      height={112}
      y={-150}
      space={118}
      settings={{ center: true }}
      cell={itemIconSelect}
    />
    <Row gap={24} y={-258}>
      <TextButton name="_btnCancel" lan="3_common1" width={200} />
      <TextButton name="_btnOk" lan="3_common2" kind="main" width={200} />
    </Row>
  </Dialog>
);
