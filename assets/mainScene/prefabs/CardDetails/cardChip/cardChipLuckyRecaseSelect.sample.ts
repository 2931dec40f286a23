/*
 * Previews the choice of skill slot for chip `c_6004`; the type-only import is erased, so the
 * component is looked up by name.
 */
import { Invoke } from '@/core/services';
import type { cardChipLuckyRecaseSelect } from '@/units/chips/recast/cardChipLuckyRecaseSelect';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<cardChipLuckyRecaseSelect>('cardChipLuckyRecaseSelect')!
    .setData(Invoke.chipData.getDataByIdAlias('c_6004')!),
);
