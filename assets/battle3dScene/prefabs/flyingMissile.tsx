/*
 * Holds the skeleton of a missile in flight for flyingMissile.
 */
import { flyingMissile } from '@/battle/views/flyingMissile';
import { Skeleton } from '@/engine';

export default (
  <space is={flyingMissile}>
    <space name="_spine">
      <Skeleton />
    </space>
  </space>
);
