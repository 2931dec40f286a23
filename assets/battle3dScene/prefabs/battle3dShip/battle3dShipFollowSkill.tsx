/*
 * A flat node, not a space, holding the skeleton that battle3dShipFollowSkill plays.
 */
import { battle3dShipFollowSkill } from '@/battle/views/battle3dShipFollowSkill';
import { Skeleton } from '@/engine';

export default (
  <node is={battle3dShipFollowSkill}>
    <node name="_spine">
      <Skeleton />
    </node>
  </node>
);
