/*
 * Draws one support slot as a stack of layers: background, lock, add sign, colour, icon and
 * reminder. None of them starts hidden, so the look of a slot depends on `embattleSupport`
 * switching them.
 */
import { color, Frame, Image, Text } from '@kit';
import { part, Sprite } from '@/engine';
import { embattleSupport } from '@/formation/support/embattleSupport';
import { Reminder } from '@/player/Reminder';

const SIZE = { width: 66, height: 66 };
/**
 * Keeps background and lock the same size and shape; they differ in opacity, 205 against 140.
 */
const plate = { look: 'plate', border: 8, ...SIZE };

export default (
  <node name="embattleSupport" {...SIZE} is={embattleSupport}>
    <Frame name="_bg" {...plate} tint={{ ...color.deep, a: 205 }} />
    <Frame name="_lock" {...plate} tint={{ ...color.deep, a: 140 }}>
      <Image path="kit/iconLock" tint={color.soft} width={28} height={28} />
    </Frame>
    <node name="_add" {...SIZE}>
      <Image path="kit/iconPlus" tint={color.soft} width={26} height={26} y={6} />
      <Text lan="embattle_support" size={14} outline={color.deep} width={64} height={18} y={-25} />
    </node>
    <node name="_img_color" width={62} height={62}>
      <Sprite />
    </node>
    <node name="_icon" width={56} height={56}>
      <Sprite />
    </node>
    <node name="_nodeRed" {...SIZE}>
      {part(Reminder)}
    </node>
  </node>
);
