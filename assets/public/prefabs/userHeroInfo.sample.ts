/*
 * Fills the hero dialog for a preview: the first hero in the data, wearing what asWorn makes of
 * the leading equips and chips.
 */
import { Invoke } from '@/core/services';
import { asWorn } from '@/units/info/asWorn';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => {
  const { equipData, chipData, heroData } = Invoke;
  const gear = asWorn(equipData.getDatas().slice(0, 4), chipData.getDatas().slice(0, 3));
  // The gear is spread last, so its fields win over fields of the same name in the hero's own
  // data.
  node.getComponent(userHeroInfo)!.setData({ ...heroData.getDatas()[0], ...gear });
});
