/*
 * Previews the dialog for wearing a chip in slot index 0 of hero `h_1`; the spread copies the
 * hero, so `selectIndex` isn't written to the original.
 */
import { Invoke } from '@/core/services';
import { cardWearChipPrefab } from '@/units/chips/worn/cardWearChipPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(cardWearChipPrefab)!.setData({ ...Invoke.heroData.getDataByIdAlias('h_1')!, selectIndex: 0 }),
);
