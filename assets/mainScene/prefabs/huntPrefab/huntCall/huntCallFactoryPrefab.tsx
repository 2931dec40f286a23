/*
 * Full-screen stage for a skeleton animation, with a backdrop behind it and input blocked from
 * whatever lies underneath.
 */
import { Backdrop, Fill } from '@kit';
import { BlockInput, Skeleton } from '@/engine';
import { huntCallFactoryPrefab } from '@/modes/challenge/hunt/huntCallFactoryPrefab';

export default (
  <node width={1280} height={720} is={huntCallFactoryPrefab}>
    <Fill />
    <BlockInput />
    <Backdrop />
    <node name="_spine">
      <Skeleton />
    </node>
  </node>
);
