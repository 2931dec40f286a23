/*
 * Draws one row of research output, with its kind and count left of a sideways list of items.
 * Callers may override size and place, but `is` follows the spread and stays fixed. Five icons
 * fit: 5 * 86 = 430.
 */
import { Frame, font, ItemIcon, List, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { reserchDetailScrollviewPrefab } from '@/units/research/reserchDetailScrollviewPrefab';

/** A kind of output with the items that it may be. */
export const Output = (props: NodeProps): Piece => (
  <Frame look="row" width={600} height={100} {...props} is={reserchDetailScrollviewPrefab}>
    <Text name="_kindName" lan="" size={font.body} bold x={-224} y={16} width={130} />
    <Text name="_itemNum" size={font.small} bold x={-224} y={-16} width={130} />
    <List
      name="_scrollview"
      width={430}
      height={84}
      space={86}
      horizontal
      x={70}
      cell={<ItemIcon name="itemIconPrefab" size={78} />}
    />
  </Frame>
);

export default <Output name="reserchDetailScrollviewPrefab" />;
