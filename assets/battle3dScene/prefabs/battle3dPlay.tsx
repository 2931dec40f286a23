import { battle3dPlay } from '@/battle/play/battle3dPlay';
import { nodesOf, part } from '@/engine';
import effect from './battle3dSpine';
import unit from './hero3dPfb';

const settings = {
  heroPrefab: nodesOf(unit)[0],
  battleSpinePrefab: nodesOf(effect)[0],
};

/** What is further down is drawn over what comes before it. */
export default (
  <space is={part(battle3dPlay, settings)}>
    <space name="_contentSpineShip" />
    <space name="_areaBuffRoot" />
    <space name="_areaAtkRootB" />
    <space name="_areaHitRootB" />
    <space name="_mechaRoot" />
    <space name="_areaAtkRoot" />
    <space name="_areaHitRoot" />
    <space name="_contentShipSkill" />
    <space name="_contentMissile" />
  </space>
);
