/*
 * Previews the attributes of `h_1`, or an empty object if the hero data lacks it.
 */
import { Invoke } from '@/core/services';
import type { varkonHeroAttrPrefab } from '@/units/level/varkonHeroAttrPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<varkonHeroAttrPrefab>('varkonHeroAttrPrefab')!
    .setData(Invoke.heroData.getDataByIdAlias('h_1') ?? {}),
);
