/*
 * Builds a reinforcing unit without a head bar: a skeleton between two attack layers, a muzzle
 * point and the template for its effects.
 */
import { heroReinforce3dPfb } from '@/battle/views/heroReinforce3dPfb';
import { nodesOf, part, Skeleton } from '@/engine';
import effect from './battle3dSpine';

export default (
  <space is={part(heroReinforce3dPfb, { battle3dSpine: nodesOf(effect)[0] })}>
    <space name="_nodeAtkB" />
    <space name="_spine">
      <Skeleton />
    </space>
    <space name="_nodeAtk" />
    <space name="_nodeMuzzle" x={50} y={170} />
  </space>
);
