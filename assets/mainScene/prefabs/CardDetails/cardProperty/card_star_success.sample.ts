/*
 * Previews a gain of one star: the old attributes are worked out for a star fewer, the new ones
 * are the hero's own.
 */
import { Invoke } from '@/core/services';
import { card_star_success } from '@/units/results/card_star_success';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const heroInfo = Invoke.heroData.getDataByIdAlias('h_3')!;
  // The spread makes a copy, so the lowered `star` doesn't touch the stored hero.
  const property_old = Invoke.heroData.getHeroAllAttrAdded({ ...heroInfo, star: heroInfo.star - 1 });
  node.getComponent(card_star_success)!.setData({ heroInfo, property_old, property_new: heroInfo.attr! });
});
