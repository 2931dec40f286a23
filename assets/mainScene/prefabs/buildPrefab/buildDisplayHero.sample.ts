/*
 * Shows the first hero of the hero data, with 0 as the second argument.
 */
import { Invoke } from '@/core/services';
import { buildDisplayHero } from '@/economy/draws/reveal/buildDisplayHero';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const unit = Invoke.heroData.getDatas()[0];
  node.getComponent(buildDisplayHero)!.setData(unit, 0);
});
