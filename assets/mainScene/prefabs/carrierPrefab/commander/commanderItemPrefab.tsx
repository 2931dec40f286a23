/*
 * Lays out one place on the commander wheel: a square slot with picture, border, hidden selection
 * frame and level plate. `Wheel` reuses it for the items and for their spare copies, telling them
 * apart by name.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { commanderItemPrefab } from '@/fleet/commander/wheel/commanderItemPrefab';

const SIZE = 150;
/**
 * Spread after the caller's props, so the size stays 150 by 150 whatever is passed; scale an item
 * to resize it.
 */
const whole = { width: SIZE, height: SIZE };

/** A commander on the wheel. */
export const WheelItem = ({ name = 'commanderItemPrefab', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...whole} is={commanderItemPrefab}>
    <Image path="kit/slotBack" tint={color.line} {...whole} />
    <node name="_sp" width={136} height={136}>
      <Sprite />
    </node>
    <Frame name="_detail" look="slot" border={18} tint={color.line} {...whole} />
    <Frame name="_kuang1" look="select" tint={color.accent} width={160} height={160} active={false} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 225 }} width={96} height={32} y={-59}>
      <Text name="_level" size={font.body} bold width={90} />
    </Frame>
  </node>
);

export default <WheelItem />;
