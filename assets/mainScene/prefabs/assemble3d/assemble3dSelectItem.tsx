/*
 * Lays out one part to pick: two backgrounds, a root for the 3D part and a click area that comes
 * last and so lies on top.
 */
import { color, Frame } from '@kit';
import { Button, part, World } from '@/engine';
import { assemble3dSelectItem } from '@/mainline/events/assemble/assemble3dSelectItem';

/**
 * Six less than the 124 of the slots in `assemble3d`, which leaves a rim of 3 on each side.
 */
const SIZE = { width: 118, height: 118 };

export default (
  <node name="assemble3dSelectItem" {...SIZE} is={assemble3dSelectItem}>
    <Frame name="_itemBg0" look="field" {...SIZE} />
    <Frame name="_itemBg1" look="row" tint={color.accent} {...SIZE} />
    <space name="_root3dPart">
      <World />
    </space>
    <node name="_nodeClick" {...SIZE}>
      {part(Button)}
    </node>
  </node>
);
