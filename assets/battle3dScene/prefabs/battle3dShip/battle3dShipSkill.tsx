/*
 * Holds the skeleton for a ship's skill inside the 3D world.
 */
import { battle3dShipSkill } from '@/battle/views/battle3dShipSkill';
import { Skeleton } from '@/engine';

export default (
  <space is={battle3dShipSkill}>
    <space name="_spine">
      <Skeleton />
    </space>
  </space>
);
