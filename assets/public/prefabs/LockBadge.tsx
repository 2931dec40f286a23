import { color, Fill, Image } from '@kit';
import { BlockInput } from '@/engine';

/** Lies over what is still locked and keeps its touches. */
export default (
  <node name="lockBadge" width={100} height={100}>
    <Fill />
    <BlockInput />
    <Image path="kit/iconLock" width={32} height={32} tint={color.soft} />
  </node>
);
