/*
 * Shows the first hero of the hero data as a list item in its selected state.
 */
import { Invoke } from '@/core/services';
import { buildDisplayHeroItem } from '@/economy/draws/reveal/buildDisplayHero';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const unit = Invoke.heroData.getDatas()[0];
  node.getComponent(buildDisplayHeroItem)!.setData({ info: unit, select: true });
});
