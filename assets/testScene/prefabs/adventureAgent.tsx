/*
 * Draws one figure of the adventure map: skeleton, mark, health bar, race icon and damage numbers.
 * The scale of 0.2 is set on the skeleton's node alone, so the bar and the texts keep their size.
 */
import { Bar, color, font, Text } from '@kit';
import { LiveObject } from '@/devtools/adventure/LiveObject';
import { type Piece, Skeleton, Sprite, UIOpacity } from '@/engine';

/**
 * A damage number, hidden until it is needed. It has an opacity of its own, so it can fade without
 * the figure.
 */
const Damage = ({ name, tint }: { name: string; tint: typeof color.bad }): Piece => (
  <Text name={name} size={font.body} bold tint={tint} outline={color.deep} active={false}>
    <UIOpacity />
  </Text>
);

export default (
  <node name="adventureAgent" is={LiveObject}>
    <UIOpacity />
    <node name="_spine" scaleX={0.2} scaleY={0.2}>
      <Skeleton />
    </node>
    <Text name="_txtMark" size={font.tiny} tint={color.soft} y={-14} />
    <Bar name="_progressBarHP1" width={60} height={6} y={92} />
    <node name="_imgRace" width={18} height={18} x={-42} y={92}>
      <Sprite />
    </node>
    <node name="_nodeHp" y={70}>
      <Damage name="_normalHurt" tint={color.white} />
      <Damage name="_critHurt" tint={color.gold} />
    </node>
  </node>
);
