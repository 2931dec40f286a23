/*
 * Lays out a pressable notice strip with two lines of text, both as a component for other screens
 * and as a prefab of its own.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { Button, type NodeProps, type Piece, part } from '@/engine';
import { memo } from '@/guidance/memo/memo';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/**
 * Spread after the caller's props, so a width or height passed to Memo has no effect.
 */
const SIZE = { width: 300, height: 62 };

/** Tells of a round that is fought or a choice that is awaited; shows nothing otherwise. */
export const Memo = ({ name = '_memo', children, ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...SIZE} is={memo}>
    {children}
    <Frame name="_bgMemo" look="mainScene/img/city/glass" border={18} {...SIZE}>
      {[part(Button), part(ButtonScaler)]}
      <Image path="mainScene/img/city/halo" tint={{ ...color.gold, a: 120 }} width={64} height={56} x={-118} />
      <Image path="mainScene/img/city/pvp" width={38} height={38} x={-118} />
      <Text name="_lab1" size={font.small} bold tint={color.gold} align="left" x={-88} y={12} width={200} />
      <Text name="_lab2" size={font.tiny} align="left" x={-88} y={-13} width={200} />
      <Image path="kit/iconNext" tint={color.accent} width={20} height={20} x={130} />
    </Frame>
  </node>
);

/**
 * The name is given here because Memo would otherwise call its node _memo.
 */
export default <Memo name="memo" />;
