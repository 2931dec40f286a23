/*
 * Builds the dot of one stage, with an animation, a background, a picture, two marks and the
 * chapter number. The skeleton and both sprites have no asset yet, and the check and the lock both
 * start visible, so the dot makes sense only after `setData`.
 */
import { color, font, Image, Text } from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { mainLineDotItem2 } from '@/mainline/screens/mainLineDotItem2';

const SIZE = { width: 104, height: 104 };

export default (
  <node name="mainLineDotItem2" {...SIZE} is={mainLineDotItem2}>
    <node name="_ani">
      <Skeleton />
    </node>
    <node name="_bg" {...SIZE}>
      <Sprite />
    </node>
    <node name="_sp" width={54} height={54}>
      <Sprite />
    </node>
    <Image name="_gou" path="kit/iconCheck" tint={color.good} width={46} height={46} />
    <Image name="_img_mainLineUnlock" path="kit/iconLock" tint={color.soft} width={26} height={26} x={36} y={34} />
    <Text name="_txt_chapterNum" size={font.small} bold outline={color.deep} y={-66} width={160} />
  </node>
);
