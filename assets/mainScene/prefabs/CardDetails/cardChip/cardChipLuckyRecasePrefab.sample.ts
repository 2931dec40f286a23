/*
 * Previews the lucky recast dialog for chip `c_6004` with 0 as the second argument; the chip must
 * exist, since `!` checks nothing at run time.
 */
import { Invoke } from '@/core/services';
import type { cardChipLuckyRecasePrefab } from '@/units/chips/recast/cardChipLuckyRecasePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<cardChipLuckyRecasePrefab>('cardChipLuckyRecasePrefab')!
    .setData(Invoke.chipData.getDataByIdAlias('c_6004')!, 0),
);
