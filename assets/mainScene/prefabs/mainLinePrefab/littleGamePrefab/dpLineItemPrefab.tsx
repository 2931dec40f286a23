/*
 * Builds one letter of a decipher row, a sprite without a picture yet. The glow behind it starts
 * inactive and reaches 29 past the letter on each side.
 */
import { color, Image } from '@kit';
import { Sprite } from '@/engine';
import { dpLineItemPrefab } from '@/mainline/events/dpLineItemPrefab';

const SIZE = { width: 72, height: 72 };

export default (
  <node name="dpLineItemPrefab" {...SIZE} is={dpLineItemPrefab}>
    <Image name="_light" path="kit/glow" tint={color.accent} width={130} height={130} active={false} />
    <node name="_sp" {...SIZE}>
      <Sprite />
    </node>
  </node>
);
