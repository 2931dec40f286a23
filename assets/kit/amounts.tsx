import { type NodeProps, type Piece, Sprite } from '@/engine';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';
import { List } from './list';
import { Text } from './text';
import { font } from './theme';

const CELL = { width: 176, height: 40 };

/** An item with an amount beside it. */
export const Amount = (props: NodeProps): Piece => (
  <node {...props} {...CELL} is={ScrollViewEItem}>
    <node name="icon" width={38} height={38} x={-66}>
      <Sprite />
    </node>
    <Text name="num" size={font.small} bold align="left" x={-46} width={132} />
  </node>
);

/** Several of them in a row that can be scrolled; fill it with `showPrice` or `showGains`. */
export const AmountStrip = ({ width = 360, ...props }: NodeProps): Piece => (
  <List
    {...props}
    width={width}
    height={CELL.height}
    space={CELL.width}
    horizontal
    settings={{ center: true }}
    cell={<Amount />}
  />
);
