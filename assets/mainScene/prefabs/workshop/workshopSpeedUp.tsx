/*
 * Lays out the speed-up dialog from top to bottom: the items granted, the cost against what is
 * owned, the button and the count left.
 */
import { color, Dialog, font, ItemList, OwnedCost, Row, Text, TextButton } from '@kit';
import { workshopSpeedUp } from '@/economy/workshop/workshopSpeedUp';

/**
 * In the last row the caption is aligned right and the count left, so they meet at the 8-wide gap
 * however long either grows.
 */
export default (
  <Dialog title="workshop_speedUp" width={640} height={420} close="_btnBack" stays is={workshopSpeedUp}>
    <Text lan="workshop_grant" size={font.small} tint={color.soft} y={104} width={560} />
    <ItemList name="_scrollview" columns={5} lines={1} size={92} y={36} />
    <node name="_imgUseBg" width={150} height={36} x={12} y={-62}>
      <OwnedCost icon="_imgUse" count="_labUseCount" />
    </node>
    <TextButton name="_btn_speed_up" kind="main" lan="workshop_quicken" width={240} height={60} y={-118} />
    <Row gap={8} y={-168}>
      <Text lan="workshop_left" size={font.small} tint={color.soft} align="right" width={150} />
      <Text name="_labSpeedUpCount" size={font.small} bold align="left" width={150} />
    </Row>
  </Dialog>
);
