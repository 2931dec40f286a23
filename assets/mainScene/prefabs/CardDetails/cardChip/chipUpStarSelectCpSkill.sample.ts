/*
 * Previews the choice of a combined skill for `c_6202`, naming the slot to fill by
 * `selectPrimaryType`.
 */
import { Invoke } from '@/core/services';
import type { chipUpStarSelectCpSkill } from '@/units/chips/develop/chipUpStarSelectCpSkill';
import { sample } from '../../../../../tools/preview/sample';

export default sample(
  (node) =>
    node
      .getComponent<chipUpStarSelectCpSkill>('chipUpStarSelectCpSkill')!
      .setData({ idAlias: 'c_6202', selectPrimaryType: 'cpSkill' }),
  {
    // A combined skill goes with two primary ones, so the record gets both, 6301 and 6305, along
    // with 6325 as the current `cpSkill`.
    prepare: () =>
      Object.assign(Invoke.chipData.getDataByIdAlias('c_6202', true)!, {
        id: 6203,
        primarySkill: 6301,
        primarySkill2: 6305,
        cpSkill: 6325,
      }),
  },
);
