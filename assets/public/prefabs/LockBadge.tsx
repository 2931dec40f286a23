import { color, Fill, Image } from '@kit';
import { BlockInput, picture, Sprite } from '@/engine';

/** Lies over what is still locked and keeps its touches. */
export default (
  <node name="lockBadge" width={100} height={100}>
    <Sprite spriteFrame={picture('kit/white')} color={{ ...color.deep, a: 150 }} />
    <Fill />
    <BlockInput />
    <Image name="icon" path="kit/iconLock" width={32} height={32} />
  </node>
);
