/*
 * Wraps one skeleton in two nested spaces as the missile that battle3dMissile drives.
 */
import { battle3dMissile } from '@/battle/views/battle3dMissile';
import { Skeleton } from '@/engine';

export default (
  <space is={battle3dMissile}>
    <space name="_content">
      <space name="_spineMissile">
        <Skeleton />
      </space>
    </space>
  </space>
);
