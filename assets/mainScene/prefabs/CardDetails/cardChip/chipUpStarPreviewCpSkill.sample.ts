/*
 * Previews the list of combined skills for `c_6202`. `setData` gets just the alias; the `prepare`
 * option puts id 6203 on the chip's record.
 */
import { Invoke } from '@/core/services';
import type { chipUpStarPreviewCpSkill } from '@/units/chips/develop/chipUpStarPreviewCpSkill';
import { sample } from '../../../../../tools/preview/sample';

export default sample(
  (node) => node.getComponent<chipUpStarPreviewCpSkill>('chipUpStarPreviewCpSkill')!.setData({ idAlias: 'c_6202' }),
  { prepare: () => Object.assign(Invoke.chipData.getDataByIdAlias('c_6202', true)!, { id: 6203 }) },
);
