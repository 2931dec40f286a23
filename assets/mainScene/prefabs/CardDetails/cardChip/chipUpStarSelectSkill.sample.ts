/*
 * Previews the choice of the first primary skill for `c_6202`, leaving the chip's record as it is.
 */
import type { chipUpStarSelectSkill } from '@/units/chips/develop/chipUpStarSelectSkill';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<chipUpStarSelectSkill>('chipUpStarSelectSkill')!
    .setData({ idAlias: 'c_6202', selectPrimaryType: 'primarySkill1' }),
);
