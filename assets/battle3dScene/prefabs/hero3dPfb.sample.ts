/*
 * Previews a unit with 70 HP, passing the sample's own node for both of init's first arguments.
 */
import { BD_HeroType } from '@/core/BattleGNS';
import { unitOf } from '@/testing/report';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => {
  const unit = unitOf(1, 1, 2, { heroId: 23401, hp: 70, c_heroType: BD_HeroType.hero });
  node.$hero3dPfb.init(node, node, unit, 15, 0, 0, 0);
});
