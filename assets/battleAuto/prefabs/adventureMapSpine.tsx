/*
 * Holds a map figure's skeleton, scaled to 0.35 inside so the root keeps scale 1.
 */
import { Skeleton } from '@/engine';
import { adventureMapSpine } from '@/mainline/adventure/adventureMapSpine';

export default (
  <node name="adventureMapSpine" is={adventureMapSpine}>
    <node name="_spine" scaleX={0.35} scaleY={0.35}>
      <Skeleton />
    </node>
  </node>
);
