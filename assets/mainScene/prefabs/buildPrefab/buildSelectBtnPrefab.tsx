/*
 * Stacks a slot from back to front: a plus sign, an empty _item node and a half-transparent mask,
 * with the tip below.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { buildSelectBtnPrefab } from '@/economy/draws/senior/buildSelectBtnPrefab';

/**
 * The mask is 94 wide in a frame of 104, so a rim of 5 stays uncovered.
 */
export default (
  <node width={130} height={140} is={buildSelectBtnPrefab}>
    <Frame look="slot" tint={color.line} width={104} height={104} y={11}>
      <Image path="kit/iconPlus" tint={color.line} width={36} height={36} />
    </Frame>
    <node name="_item" width={100} height={100} y={11} />
    <Image name="_mask" path="kit/white" tint={{ ...color.deep, a: 150 }} width={94} height={94} y={11} />
    <Text name="_tip" lan="" size={font.small} bold width={140} y={-56} />
  </node>
);
