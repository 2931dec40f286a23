/*
 * Holds the skeleton of a ship that battleSpineShip drives in space.
 */
import { battleSpineShip } from '@/battle/views/battleSpineShip';
import { Skeleton } from '@/engine';

export default (
  <space is={battleSpineShip}>
    <space name="_spine">
      <Skeleton />
    </space>
  </space>
);
