/*
 * Lays out an item of the bag and exports its card for the other cells. `Card` passes its props to
 * the root and draws its children last, so each user adds its own marks above the shared parts.
 * Count and progress bar share the place at y -51 and would overlap if both were shown.
 */
import { Bar, color, font, ItemIcon, Tag, Text } from '@kit';
import { bagItem } from '@/bag/bagItem';
import { type NodeProps, type Piece, Sprite } from '@/engine';

/**
 * Also the base for the grid of the bag, so a new size changes the columns there.
 */
export const CARD = { width: 122, height: 148 };

/** An item of the bag on the card of its quality. */
export const Card = ({ children, ...props }: NodeProps): Piece => (
  <node {...CARD} {...props}>
    <node name="_imgColor" {...CARD}>
      <Sprite />
    </node>
    <ItemIcon size={92} y={16} />
    <Text name="_labCount" size={font.small} bold y={-51} width={104} />
    <Bar name="_progress" width={100} height={18} y={-51} tint={color.gold}>
      <Text name="_labProgress" size={font.tiny} bold outline={color.deep} width={96} height={18} />
    </Bar>
    {children}
  </node>
);

export default (
  <Card name="bagItem" is={bagItem}>
    <Tag name="_imgUse" lan="bag_usable" tint={color.good} width={46} height={20} x={34} y={60} />
  </Card>
);
