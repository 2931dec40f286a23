/*
 * Draws a reward icon with a caption, a claimed mark and an arrow towards the next one.
 */
import { Claimed, color, font, Image, ItemIcon, Text } from '@kit';
import { pveItemIconPrefab } from '@/modes/pve/space_warp/pveItemIconPrefab';

/**
 * The arrow's centre is 2 inside the right edge, so it reaches 11 units beyond the node.
 */
export default (
  <node width={140} height={130} is={pveItemIconPrefab}>
    <ItemIcon size={84} y={12} />
    <Claimed name="_imgMask" scaleX={0.84} scaleY={0.84} y={12} active={false} />
    <Text name="_descrip" lan="" size={font.tiny} tint={color.soft} y={-48} width={110} />
    <Image name="_jiantou" path="kit/iconNext" tint={color.line} width={26} height={26} x={68} y={12} />
  </node>
);
