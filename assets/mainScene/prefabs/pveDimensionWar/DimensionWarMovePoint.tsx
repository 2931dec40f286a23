/*
 * A map node with an arrow above it that stays hidden until activated.
 */
import { Image, WarNode } from '@kit';
import { DimensionWarMovePoint } from '@/modes/pve/dimension_war/DimensionWarMovePoint';

export default (
  <WarNode is={DimensionWarMovePoint}>
    <Image name="_qizi" path="kit/guideArrow" width={48} height={48} y={84} active={false} />
  </WarNode>
);
