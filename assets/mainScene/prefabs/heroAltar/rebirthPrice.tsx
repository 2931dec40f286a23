import { Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';

/** The price that `showRebirthPrice` fills in. */
export const RebirthPrice = ({ y }: NodeProps): Piece => (
  <node name="_costLayer" width={200} height={40} y={y}>
    <node name="_imgCost" width={38} height={38} x={-40}>
      <Sprite />
    </node>
    <Text name="_labCost" bold align="left" x={-14} width={110} />
  </node>
);
