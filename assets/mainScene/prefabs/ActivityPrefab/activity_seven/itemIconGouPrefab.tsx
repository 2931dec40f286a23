import { Claimed, ItemIcon } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { itemIconGouPrefab } from '@/player/bag/itemIconGouPrefab';

/** An item that can be ticked. */
export const TickedItem = (props: NodeProps): Piece => (
  <node width={100} height={100} {...props} is={itemIconGouPrefab}>
    <ItemIcon />
    <Claimed name="_gou" />
  </node>
);

export default <TickedItem name="itemIconGouPrefab" />;
