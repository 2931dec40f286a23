/*
 * Lays out one attribute line: icon, optional name, value and optional next value. Positions are
 * counted from the edges, at half the width from the centre, so the line fits any list that passes
 * a width.
 */
import { color, Frame, font, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { commanderDetail } from '@/fleet/commander/wheel/commanderDetail';

interface DetailProps extends NodeProps {
  /** Has room for the attribute's name, and for what the next step adds. */
  named?: boolean;
  /**
   * Adds the hidden green plate and the second number; without it neither node exists. In a named
   * line it also moves the value from 12 to 76 units inside the right edge.
   */
  grows?: boolean;
}

/** An attribute that a study raises. */
export const Detail = ({ name = 'commanderDetail', named, grows, width = 280, ...props }: DetailProps): Piece => (
  <node name={name} {...props} width={width} height={38} is={commanderDetail}>
    {grows && (
      <Frame
        name="_greenBg"
        look="plate"
        border={8}
        tint={{ ...color.good, a: 40 }}
        width={width}
        height={34}
        active={false}
      />
    )}
    <node name="_img" width={26} height={26} x={20 - width / 2}>
      <Sprite />
    </node>
    {named && (
      <Text
        name="_name"
        lan=""
        size={font.small}
        tint={color.soft}
        align="left"
        x={40 - width / 2}
        width={width - (grows ? 188 : 122)}
        height={40}
      />
    )}
    <Text
      name="_addNum"
      size={font.small}
      bold
      align={named ? 'right' : 'left'}
      x={named ? width / 2 - (grows ? 76 : 12) : 42 - width / 2}
      width={64}
    />
    {grows && (
      <Text name="_nextAddNum" size={font.small} bold tint={color.good} align="right" x={width / 2 - 8} width={64} />
    )}
  </node>
);

/**
 * The fullest form. At width 280 the name runs from -100 to -8, the value from 0 to 64 and the
 * next value from 68 to 132.
 */
export default <Detail named grows />;
