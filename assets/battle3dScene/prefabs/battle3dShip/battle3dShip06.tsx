/*
 * Shows the ship6 model in its looping idle, with a separate point for skill1 set off from it.
 */
import { battle3dShip } from '@/battle/views/battle3dShip';
import { Model } from '@/engine';

export default (
  <space is={battle3dShip}>
    <space name="_nodeShip">
      <Model path="$bundleBattle/battle3dScene/models/ship6" animation="idle" loop />
    </space>
    <space name="_NodeSkillRoot_skill1" y={0.4} z={1.6} />
  </space>
);
