/*
 * Wraps a map node together with a figure. `_people` comes after the node and so is drawn over it
 * and its dark mask; both start hidden.
 */
import { color, Image, WarNode } from '@kit';
import { Sprite } from '@/engine';
import { DimensionWarMovePoint1 } from '@/modes/pve/dimension_war/DimensionWarMovePoint1';

export default (
  <node width={150} height={150} is={DimensionWarMovePoint1}>
    <WarNode name="place">
      <Image name="_mask" path="kit/white" tint={{ ...color.deep, a: 150 }} width={140} height={146} active={false} />
    </WarNode>
    <node name="_people" width={110} height={110} y={40} active={false}>
      <Sprite />
    </node>
  </node>
);
