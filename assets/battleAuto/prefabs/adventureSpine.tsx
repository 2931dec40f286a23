import { Image } from '@kit';
import { Skeleton } from '@/engine';
import { adventureSpine } from '@/mainline/adventure/adventureSpine';

/** Figures are drawn larger than they stand on the map. */
const SCALE = 0.2;

export default (
  <node name="adventureSpine" is={adventureSpine}>
    <Image path="kit/glow" tint={{ r: 0, g: 0, b: 0, a: 150 }} width={64} height={20} />
    <node name="_spine" scaleX={SCALE} scaleY={SCALE}>
      <Skeleton />
    </node>
  </node>
);
