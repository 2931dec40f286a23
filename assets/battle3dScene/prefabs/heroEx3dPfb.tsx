/*
 * Holds the skeleton that heroEx3dPfb fills and plays in space.
 */
import { heroEx3dPfb } from '@/battle/views/heroEx3dPfb';
import { Skeleton } from '@/engine';

export default (
  <space is={heroEx3dPfb}>
    <space name="_spine">
      <Skeleton />
    </space>
  </space>
);
