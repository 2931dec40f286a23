import { color, Frame, font, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';

/** A floor of the mine with its income; the children are what a list adds. */
export const FloorRow = ({ width = 620, children, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} width={width} height={72}>
    <Frame name="_curBg" look="row" tint={color.accent} width={width} height={72} active={false} />
    <Text name="_labFloor" lan="" bold align="left" x={20 - width / 2} width={150} />
    <node name="_iconRes" width={32} height={32} x={200 - width / 2}>
      <Sprite />
    </node>
    <Text name="_labSpeed" size={font.small} bold align="left" x={222 - width / 2} width={80} />
    {children}
  </Frame>
);
