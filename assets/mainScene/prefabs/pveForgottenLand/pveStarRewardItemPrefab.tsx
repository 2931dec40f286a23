/*
 * Draws one reward box with its star count, both as a prefab of its own and as a part for
 * `StarRewards`.
 */
import { color, font, Image, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { pveStarRewardItemPrefab } from '@/modes/pve/space_time/pveStarRewardLayerPrefab';

/**
 * `props` is spread first, so callers can set name and position but not the size or the component.
 */
export const StarBox = (props: NodeProps): Piece => (
  <node {...props} width={56} height={64} is={pveStarRewardItemPrefab}>
    <Image name="_ani" path="kit/glow" tint={color.gold} width={76} height={76} y={6} active={false} />
    <node name="_box" width={50} height={50} y={6}>
      <Sprite />
    </node>
    <Image name="_gou" path="kit/iconCheck" tint={color.good} width={30} height={30} y={6} active={false} />
    <Text name="_level" size={font.small} bold outline={color.deep} y={-26} />
  </node>
);

export default <StarBox />;
