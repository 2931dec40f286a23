/*
 * Stacks the layers of a fight, with ships and area effects behind the units and missiles in
 * front, and gives battle3dPlay the templates it needs for them.
 */
import { battle3dPlay } from '@/battle/play/battle3dPlay';
import { nodesOf, part } from '@/engine';
import missile from './battle3dMissile';
import effect from './battle3dSpine';
import flying from './flyingMissile';
import unit from './hero3dPfb';
import support from './heroReinforce3dPfb';

/**
 * nodesOf gives a list, and the first entry is the root of that prefab. The keys must match the
 * fields of battle3dPlay.
 */
const settings = {
  heroPrefab: nodesOf(unit)[0],
  heroReinforcePrefab: nodesOf(support)[0],
  pfbDaodan: nodesOf(flying)[0],
  pfbMissile: nodesOf(missile)[0],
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
