import type { NodeProps, Piece } from '@/engine';
import { pvpElite123Item } from '@/modes/elite/pvpElite123Item';
import { IconButton } from './buttons';
import { Row } from './layout';
import { Figure } from './ranks';
import { Text } from './text';
import { color, font } from './theme';

/** The first three of a championship; fill it with `showPodium`. */
export const ElitePodium = (props: NodeProps): Piece => (
  <Row name="_layoutRank123" gap={14} {...props}>
    {[2, 1, 3].map((place) => (
      <Figure name={`pvpElite123Item_${place}`} is={pvpElite123Item}>
        <Text name="_labLike" size={font.small} tint={color.gold} align="right" x={-2} y={-82} width={60} />
        <IconButton name="_btnLike" icon="iconLike" width={36} height={36} x={26} y={-84} />
      </Figure>
    ))}
  </Row>
);
